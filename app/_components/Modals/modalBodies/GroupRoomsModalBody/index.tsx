import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { LinkColumn } from '../GroupLinks/LinkColumn'
import { AddRoomToGroup } from './AddRoomToGroup'
import { RoomList } from './RoomList'

interface GroupRoomsModalBodyProps extends ModalBodyProps {
  groupId: number
}

/** The rooms that a group opens for its members, or gives to them. */
export default function GroupRoomsModalBody({ groupId }: GroupRoomsModalBodyProps) {
  return (
    <LinkColumn>
      <RoomList groupId={groupId} />
      <AddRoomToGroup groupId={groupId} />
    </LinkColumn>
  )
}
