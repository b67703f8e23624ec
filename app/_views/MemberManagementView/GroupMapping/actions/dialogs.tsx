/*
 * Holds buttons that open a dialog about groups. A click changes no data by itself; it opens a
 * modal and hands over what that modal needs. Creating and updating share one modal type and
 * differ in whether a group is passed.
 */
import { faCopy } from '@fortawesome/free-solid-svg-icons/faCopy'
import { faPen } from '@fortawesome/free-solid-svg-icons/faPen'
import { faPlug } from '@fortawesome/free-solid-svg-icons/faPlug'
import { faPlus } from '@fortawesome/free-solid-svg-icons/faPlus'
import { faRotate } from '@fortawesome/free-solid-svg-icons/faRotate'
import { faUsers } from '@fortawesome/free-solid-svg-icons/faUsers'
import { Button } from 'kits/buttons/buttonIndex'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'
import { Translate } from '~/_translate/Translate'
import { GroupAction, type GroupActionProps } from './GroupAction'

/** Only their own buttons close these. */
const frame = { width: '25.5rem', permanent: true }

/**
 * Belongs to no group, so it uses a plain Button and passes no data to the dialog.
 */
export function CreateGroup() {
  const { openModal } = useModal()
  const title = <Translate id="create_group" />
  const open = () => openModal(ModalTypes.createEditGroup, { ...frame, title })
  return <Button width="fit-content" text={title} rightIcon={faPlus} onClick={open} />
}

/**
 * Leaves out the shared frame, so this dialog has its own width and is not marked permanent. For a
 * group without a sync setting it opens all the same, with an undefined id.
 */
export function RunSync({ group: { syncSetting } }: GroupActionProps) {
  const { openModal } = useModal()
  const open = () =>
    openModal(
      ModalTypes.groupSyncCheck,
      { title: <Translate id="run_sync" />, width: '420px' },
      { syncSettingId: syncSetting?.syncSettingId },
    )
  return <GroupAction id="run_sync" rightIcon={faRotate} onClick={open} />
}

export function UpdateGroupDetails({ group }: GroupActionProps) {
  const { openModal } = useModal()
  const title = <Translate id="update_group_details" />
  // Passes the whole record, where the dialogs for rooms and members get the id alone.
  const open = () => openModal(ModalTypes.createEditGroup, { ...frame, title }, { group })
  return <GroupAction id="update_group_details" rightIcon={faPen} onClick={open} />
}

export function ViewUpdateRooms({ group }: GroupActionProps) {
  const { openModal } = useModal()
  const title = <Translate id="rooms" />
  const open = () => openModal(ModalTypes.groupRooms, { ...frame, title }, { groupId: group.id })
  return <GroupAction id="view_update_rooms" rightIcon={faCopy} onClick={open} />
}

export function ViewUpdateMembers({ group }: GroupActionProps) {
  const { openModal } = useModal()
  // Members can be edited in groups of type 'local' only. For any other type the same dialog opens
  // with isReadOnly set, and the button's phrase changes along with it, so that it promises no
  // editing.
  const isReadOnly = group.type !== 'local'
  const title = <Translate id="members" />
  const open = () => openModal(ModalTypes.groupMembers, { ...frame, title }, { groupId: group.id, isReadOnly })
  return <GroupAction id={isReadOnly ? 'view_members' : 'view_update_members'} rightIcon={faUsers} onClick={open} />
}

export function ViewPlugins({ group: { id: groupId, pluginCount } }: GroupActionProps) {
  const { openModal } = useModal()
  const title = <Translate id="plugins" />
  const open = () => openModal(ModalTypes.groupPlugins, { ...frame, title }, { groupId, pluginCount })
  return <GroupAction id="view_plugins" rightIcon={faPlug} onClick={open} />
}
