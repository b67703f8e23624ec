import { useCallback, useEffect, useId, useState } from 'react'
import { MessageHTMLContent } from '~/_components/HTMLContent/MessageHTMLContent'
import { useMoveEditMessageContext } from '~/_views/ChatView/ChatContext'
import type { ChatMessage } from '~/graphql/hooks/chat/chatHooksIndex'
import { isTyped } from '~/graphql/hooks/chat/messageText'
import { ChatMessageMenu } from './ChatMessageMenu/ChatMessageMenu'
import { HeldPart } from './ChatMessageMenu/HeldPart'
import { MessageEditor } from './MessageEditor'
import { UnsentActions } from './UnsentActions'

export interface MessagePartProps {
  message: ChatMessage
  /** By its author, the reader, and in a chat that is still there. */
  isChangeable: boolean
  /** A long press opens its menu. */
  canBeHeld: boolean
}

/** What a message says, or the composer that changes it. */
export function MessageContent({ message, isChangeable, canBeHeld }: MessagePartProps) {
  const { id, uuid, unsent } = message
  const content = message.content ?? ''
  const textId = useId()
  const isWaiting = id === 0 && !unsent
  const isEditable = !!content && isChangeable && id !== 0 && !unsent
  const { registerMessage, isEditLeft, onEditLeft } = useMoveEditMessageContext()
  /** How often the author has asked for the edit that goes on: never for one that was left half-written. */
  const [editCalls, setEditCalls] = useState(() => (isEditLeft(id) ? 0 : undefined))
  const isEditing = editCalls !== undefined
  const startEditing = useCallback(() => setEditCalls((calls = 0) => calls + 1), [])
  useEffect(() => (isEditing ? undefined : onEditLeft(id, () => setEditCalls(0))), [isEditing, id, onEditLeft])
  useEffect(() => {
    if (isEditable) return registerMessage(uuid, startEditing)
  }, [isEditable, uuid, registerMessage, startEditing])

  if (isEditing) return <MessageEditor message={message} calls={editCalls} onClose={() => setEditCalls(undefined)} />
  if (!content) return null
  return (
    <div className="message-text">
      <HeldPart
        id={textId}
        className="message-words"
        data-is-waiting={isWaiting || undefined}
        data-is-unsent={unsent || undefined}
        data-is-typed={isTyped(content) || undefined}
        messageId={id}
        isActive={isEditable && canBeHeld}
        onEdit={startEditing}
      >
        <MessageHTMLContent textContent={content} />
      </HeldPart>
      {unsent && <UnsentActions message={message} textId={textId} />}
      {isEditable && <ChatMessageMenu messageId={id} textId={textId} onEdit={startEditing} />}
    </div>
  )
}
