/*
 * Draws the button that deletes a badge, after a question. A press just opens the confirmation,
 * which gets the deletion as its `confirmAction`, and a toast follows once `useDeleteBadge` calls
 * `onDeleted`.
 */
import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { useSnackbar } from 'kits/toasts/toastIndex'
import { IconButton } from '~/_components/Buttons/IconButton'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { useDeleteBadge } from '~/graphql/hooks/badges/mutations'

interface DeleteBadgeButtonProps {
  badgeId: number
  name?: string | null
}

export function DeleteBadgeButton({ badgeId, name }: DeleteBadgeButtonProps) {
  const { openModal } = useModal()
  const { enqueueSnackbar } = useSnackbar()
  const onDeleted = () => void enqueueSnackbar(<Translate id="badge_deleted" />)
  // In spite of its name `deletedBadge` is the function that deletes, so it is handed on below
  // without being called.
  const { deletedBadge } = useDeleteBadge({ badgeId, onDeleted })
  // Names the badge, as in "Delete badge: Night owl", to tell the buttons of a list apart. It is
  // the dialog's title too.
  const label = `${useTranslate({ id: 'delete_badge' })}: ${name}`
  const ask = () =>
    openModal(
      ModalTypes.confirmAction,
      { title: label },
      {
        message: <Translate id="badge_delete_warning" />,
        confirmButtonText: <Translate id="delete_badge" />,
        confirmAction: deletedBadge,
      },
    )
  return <IconButton tertiary rightIcon={faTrash} label={label} onClick={ask} />
}
