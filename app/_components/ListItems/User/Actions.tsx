import { faTrash } from '@fortawesome/free-solid-svg-icons/faTrash'
import { ButtonWithMenu, type OpenMenuProps, OpenMoreButton } from '~/_components/Buttons'
import { ActionMenu } from '~/_components/Menus/ActionMenu'
import { Translate } from '~/_translate/Translate'
import { type RoomMember, useMembershipChanges } from './useMembershipChanges'

function MemberMenu({ user, roomId, anchorEl, open, onClose }: OpenMenuProps & RoomMember) {
  const { toggleOwner, remove } = useMembershipChanges({ user, roomId })
  const items = [
    {
      id: 'roomOwner',
      label: <Translate id="room_owner" />,
      isToggle: true,
      active: !!user.isRoomAdmin,
      onClick: toggleOwner,
    },
    { id: 'removeFromRoom', label: <Translate id="remove_from_room" />, icon: faTrash, onClick: remove },
  ]
  return <ActionMenu items={items} anchorEl={anchorEl} open={open} onClose={onClose} />
}

// Not in the very corner: the card cuts off what lies around it, such as the ring of the focus.
const settings = { absolute: true, right: true, top: true, margined: true }

/** What those who manage a room can do with a member of it. In a list of many it costs a button each, until it opens. */
export const Actions = (member: RoomMember) => (
  <ButtonWithMenu ButtonElement={OpenMoreButton} MenuElement={MemberMenu} given={{ ...member, settings }} />
)
