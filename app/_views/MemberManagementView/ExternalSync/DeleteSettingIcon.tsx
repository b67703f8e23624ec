/*
 * Draws a trash can whose click deletes nothing yet: it opens a confirming dialog, and that
 * dialog's button gets the deletion as its action.
 */
import { faTrashCan } from '@fortawesome/free-solid-svg-icons/faTrashCan'
import { Icon } from 'kits/icons/iconIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { useTranslate } from '~/_translate/useTranslate'

interface DeleteSettingIconProps {
  name: string
  question: string
  onDelete: () => Promise<unknown>
}

export function DeleteSettingIcon({ name, question, onDelete }: DeleteSettingIconProps) {
  const { openModal } = useModal()
  const title = `${useTranslate({ id: 'delete' })}: ${name}`
  // `onDelete` is handed over uncalled; calling it here would delete before the question is
  // answered.
  const ask = () =>
    openModal(
      ModalTypes.confirmAction,
      { title },
      { message: question, confirmButtonText: 'Delete', confirmAction: onDelete },
    )
  return <Icon icon={faTrashCan} label={title} onClick={ask} />
}
