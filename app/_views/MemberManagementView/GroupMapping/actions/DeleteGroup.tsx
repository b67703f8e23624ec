/*
 * Offers a button that deletes a group after a question. The click only opens a dialog that names
 * the group; the deletion travels along as its confirmAction, and the toast is left to the hook's
 * onDeleted.
 */
import { faCircleNotch } from '@fortawesome/free-solid-svg-icons/faCircleNotch'
import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { Icon } from 'kits/icons/iconIndex'
import { useSavedToast } from 'kits/toasts/toastIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { useDeleteGroup } from '~/graphql/hooks/groups/groupsHooksIndex'
import { GroupAction, type GroupActionProps } from './GroupAction'

export function DeleteGroup({ group: { id, name } }: GroupActionProps) {
  const { openModal } = useModal()
  const { tellSaved } = useSavedToast()
  const onDeleted = () => tellSaved(<Translate id="group_changes_message" />)
  // Called here and not in the dialog, so that loading can turn this button's trash icon into a
  // spinning one.
  const { deleteGroup, loading } = useDeleteGroup({ groupId: id, onDeleted })
  const ask = () =>
    openModal(
      ModalTypes.confirmAction,
      { title: <Translate id="delete_group" /> },
      {
        message: `Are you sure you want to delete ${name}?`,
        confirmAction: deleteGroup,
      },
    )
  // GroupAction spreads these props after its own defaults, so tertiary and withBorder must be set
  // to false outright.
  return (
    <GroupAction
      id="delete_group"
      secondary
      tertiary={false}
      withBorder={false}
      rightIconComponent={<Icon icon={loading ? faCircleNotch : faTrash} spin={loading} />}
      onClick={ask}
    />
  )
}
