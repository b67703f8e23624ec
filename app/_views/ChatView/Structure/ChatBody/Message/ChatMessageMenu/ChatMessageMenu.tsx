import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { Icon } from 'kits/icons/iconIndex'
import { useTranslate } from '~/_translate/useTranslate'
import { useMessageDeleteAction } from './useMessageDeleteAction'

/** Beside an own message, for pointer and keys. */
export function ChatMessageMenu({ messageId }: { messageId: number }) {
  const { handleOnDelete } = useMessageDeleteAction({ messageId })
  const remove = useTranslate({ id: 'delete_message', defaultText: 'Delete message' })
  return (
    <span className="message-menu">
      <Icon icon={faTrash} size={1.5} label={remove} onClick={handleOnDelete} />
    </span>
  )
}
