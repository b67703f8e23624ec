/*
 * Offers a button that opens the clone dialog with the id, name and type of the group. The toast
 * is not shown on the click: it is handed over as onConfirm, for the dialog to call.
 */
import { faClone } from '@fortawesome/free-solid-svg-icons/faClone'
import { useSavedToast } from 'kits/toasts/toastIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { GroupAction, type GroupActionProps } from './GroupAction'

export function CloneGroup({ group: { id: groupId, name, type } }: GroupActionProps) {
  const { openModal } = useModal()
  const { tellSaved } = useSavedToast()
  const onConfirm = () => tellSaved(<Translate id="group_changes_message" />)
  const open = () =>
    openModal(
      ModalTypes.cloneGroup,
      { title: <Translate id="clone_group" />, width: '400px' },
      { groupId, name, type, onConfirm },
    )
  return <GroupAction id="clone_group" rightIcon={faClone} onClick={open} />
}
