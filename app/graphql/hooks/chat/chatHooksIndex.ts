export { useSendChatAttachment } from './mutations/useSendChatAttachment'
