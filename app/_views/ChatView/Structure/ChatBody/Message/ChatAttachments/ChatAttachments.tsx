import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { IconButton } from '~/_components/Buttons/IconButton'
import { useTranslate } from '~/_translate/useTranslate'
import { HeldPart } from '../ChatMessageMenu/HeldPart'
import { useMessageDeleteAction } from '../ChatMessageMenu/useMessageDeleteAction'
import type { MessagePartProps } from '../MessageContent'
import { ChatAttachmentTemplate } from './ChatAttachmentTemplate'

function DeleteButton({ messageId }: { messageId: number }) {
  const { handleOnDelete } = useMessageDeleteAction({ messageId })
  const remove = useTranslate({ id: 'delete_message', defaultText: 'Delete message' })
  return (
    <span className="delete-message-button">
      <IconButton quaternary rightIcon={faTrash} label={remove} onClick={handleOnDelete} />
    </span>
  )
}

/** The files of a message. Its author can delete it there, too: it may have no text. */
export function ChatAttachments({ message: { id, attachments }, isChangeable, canBeHeld }: MessagePartProps) {
  if (!attachments?.length) return null
  return (
    <div className="message-files">
      <HeldPart className="message-file-list" messageId={id} isActive={canBeHeld}>
        {attachments.map((attachment) => (
          <ChatAttachmentTemplate key={attachment.id} attachment={attachment} userCanEdit={isChangeable} />
        ))}
      </HeldPart>
      {isChangeable && <DeleteButton messageId={id} />}
    </div>
  )
}
