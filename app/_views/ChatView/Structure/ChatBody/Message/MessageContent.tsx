import { MessageHTMLContent } from '~/_components/HTMLContent/MessageHTMLContent'
import type { ChatMessage } from '~/graphql/hooks/chat/chatHooksIndex'
import { ChatMessageMenu } from './ChatMessageMenu/ChatMessageMenu'
import { HeldPart } from './ChatMessageMenu/HeldPart'
import { UnsentActions } from './UnsentActions'

export interface MessagePartProps {
  message: ChatMessage
  isOwn: boolean
  isMobile: boolean
}

/** What a message says, and what can be done with it. */
export function MessageContent({ message, isOwn, isMobile }: MessagePartProps) {
  const { id, content, unsent } = message
  const isWaiting = id === 0 && !unsent
  const isChangeable = isOwn && id !== 0 && !unsent
  return (
    <div className="message-text">
      <HeldPart
        className="message-words"
        data-is-waiting={isWaiting || undefined}
        data-is-unsent={unsent || undefined}
        messageId={id}
        isActive={isChangeable && isMobile}
      >
        <MessageHTMLContent textContent={content ?? ''} />
      </HeldPart>
      {unsent && <UnsentActions message={message} />}
      {isChangeable && <ChatMessageMenu messageId={id} />}
    </div>
  )
}
