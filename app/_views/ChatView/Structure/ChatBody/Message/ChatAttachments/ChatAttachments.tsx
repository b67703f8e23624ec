/*
 * Lists the files of a message, each drawn by the template for its type, and gives the author a
 * way to delete the message from here. On touch devices a long press on the list opens the menu;
 * the button beside it serves pointer and keys. Both end in the same delete action, which removes
 * the whole message and not a single file.
 */
import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { useId } from 'react'
import { IconButton } from '~/_components/Buttons/IconButton'
import { useTranslate } from '~/_translate/useTranslate'
import { HeldPart } from '../ChatMessageMenu/HeldPart'
import { useMessageDeleteAction } from '../ChatMessageMenu/useMessageDeleteAction'
import type { MessagePartProps } from '../MessageContent'
import { ChatAttachmentTemplate } from './ChatAttachmentTemplate'

/**
 * The label is the same at every message, so the hidden names serve as its description;
 * aria-describedby may point to hidden elements.
 */
function DeleteButton({ messageId, fileNames }: { messageId: number; fileNames: string }) {
  const { handleOnDelete } = useMessageDeleteAction({ messageId })
  const namesId = useId()
  const remove = useTranslate({ id: 'delete_message', defaultText: 'Delete message' })
  return (
    <span className="delete-message-button">
      <IconButton quaternary rightIcon={faTrash} label={remove} aria-describedby={namesId} onClick={handleOnDelete} />
      <span id={namesId} hidden>
        {fileNames}
      </span>
    </span>
  )
}

/** The files of a message. Its author can delete it there, too: it may have no text. */
export function ChatAttachments({ message: { id, attachments }, isChangeable, canBeHeld }: MessagePartProps) {
  // Covers null, undefined and an empty list, so a message of text alone gets no empty box.
  if (!attachments?.length) return null
  // A file without a name adds an empty array, which flatMap drops: "a.pdf", null and "b.txt"
  // become "a.pdf, b.txt", with no stray comma.
  const fileNames = attachments.flatMap(({ name }) => name ?? []).join(', ')
  return (
    <div className="message-files">
      <HeldPart className="message-file-list" messageId={id} isActive={canBeHeld}>
        {attachments.map((attachment) => (
          <ChatAttachmentTemplate key={attachment.id} attachment={attachment} userCanEdit={isChangeable} />
        ))}
      </HeldPart>
      {isChangeable && <DeleteButton messageId={id} fileNames={fileNames} />}
    </div>
  )
}
