/*
 * Lists the actions for an own message in a menu that opens at the pressed element. The caller
 * mounts it to open it and unmounts it in onClose, as it is open for as long as it is rendered.
 */
import { faPencil } from '@fortawesome/free-solid-svg-icons/faPencil'
import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { ActionMenu } from '~/_components/Menus/ActionMenu'
import { Translate } from '~/_translate/Translate'
import { useMessageDeleteAction } from './useMessageDeleteAction'

export interface ChatMessageLongPressMenuProps {
  messageId: number
  /** Without it the message can only be deleted. */
  onEdit?: () => void
  anchorEl: HTMLElement
  onClose: () => void
}

export function ChatMessageLongPressMenu({ messageId, onEdit, ...menu }: ChatMessageLongPressMenuProps) {
  // The handler opens a confirmation; choosing the entry deletes nothing yet.
  const { handleOnDelete } = useMessageDeleteAction({ messageId })
  const remove = {
    id: 'delete-message',
    label: <Translate id="delete_message" />,
    icon: faTrash,
    onClick: handleOnDelete,
  }
  // Built in any case, but listed only if there is an onEdit to call.
  const edit = { id: 'edit-message', label: <Translate id="edit_message" />, icon: faPencil, onClick: onEdit }
  return <ActionMenu open items={onEdit ? [remove, edit] : [remove]} {...menu} />
}
