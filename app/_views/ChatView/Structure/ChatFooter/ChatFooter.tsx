import { useMoveEditMessageContext } from '~/_views/ChatView/ChatContext'
import { ChatInputContextProvider } from '~/_views/ChatView/Composer/ChatInputContext'
import { useSendChatMessage } from '~/graphql/hooks/chat/chatHooksIndex'
import { ChatFooterContent } from './ChatFooterContent'

/** New messages are written here. */
export function ChatFooter({ roomId }: { roomId: number }) {
  const { sendChatMessage } = useSendChatMessage({ roomId })
  const { editLastMessage } = useMoveEditMessageContext()
  return (
    <ChatInputContextProvider
      roomId={roomId}
      sendChatMessage={(html) => void sendChatMessage(html)}
      onKeyPress={(event, readText) => {
        if (event.key !== 'ArrowUp' || readText() !== '') return
        event.preventDefault() // the caret would move in the message
        editLastMessage()
      }}
    >
      <ChatFooterContent />
    </ChatInputContextProvider>
  )
}
