/*
 * Offers editing and deleting as two icon buttons beside a message's text. Their container is
 * invisible until the row is hovered in the wide layout or a button has the focus; those styles
 * belong to MessageRow and depend on the class name.
 */
import { faPencil } from '@fortawesome/free-solid-svg-icons/faPencil'
import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { Icon } from 'kits/icons/iconIndex'
import { useTranslate } from '~/_translate/useTranslate'
import { useMessageDeleteAction } from './useMessageDeleteAction'

interface ChatMessageMenuProps {
  messageId: number
  /** Of what the message says: each has such buttons. */
  textId: string
  onEdit: () => void
}

/** Beside an own message, for pointer and keys. */
export function ChatMessageMenu({ messageId, textId, onEdit }: ChatMessageMenuProps) {
  // Opens a confirmation first, so a click alone deletes nothing.
  const { handleOnDelete } = useMessageDeleteAction({ messageId })
  const edit = useTranslate({ id: 'edit_message', defaultText: 'Edit message' })
  const remove = useTranslate({ id: 'delete_message', defaultText: 'Delete message' })
  // Both buttons are described by the message's text, which tells them apart from those of other
  // messages.
  return (
    <span className="message-menu">
      <Icon icon={faPencil} size={1.5} label={edit} aria-describedby={textId} onClick={onEdit} />
      <Icon icon={faTrash} size={1.5} label={remove} aria-describedby={textId} onClick={handleOnDelete} />
    </span>
  )
}
