import { memo } from 'react'
import type { GroupedChatMessage } from '~/graphql/hooks/chat/chatHooksIndex'
import Message from './Message/Message'

interface MessageRowsProps {
  messages: readonly GroupedChatMessage[]
  isMobile: boolean
}

export const MessageRows = memo(function MessageRows({ messages, isMobile }: MessageRowsProps) {
  return messages.map(({ message, groupTimestamp }) => (
    <Message key={message.uuid ?? message.id} {...{ message, groupTimestamp, isMobile }} />
  ))
})
