/*
 * Lets rooms be picked and linked to a group, either as its own or for membership. The picks and
 * the ownership are kept here and sent together when AddLinks asks for it. Rooms already known to
 * belong to the group are passed on as suppressed entries.
 */
import { useState } from 'react'
import { RoomOwnershipToggle } from '~/_components/Group/RoomOwnershipToggle'
import { Translate } from '~/_translate/Translate'
import { useKnownGroupRooms } from '~/graphql/hooks/groups/groupsHooksIndex'
import { useAddRoomsToGroup } from '~/graphql/hooks/rooms/mutations/useAddRoomsToGroup'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { SearchEntityType } from '~/types/typesIndex'
import { AddLinks } from '../GroupLinks/AddLinks'

/**
 * Stands outside the component so that each render passes the same object.
 */
const linkable = { allowRealtime: true }

export function AddRoomToGroup({ groupId }: { groupId: number }) {
  const [chosen, setChosen] = useState<SearchEntity[]>([])
  // One choice for all the rooms sent together. It is false, meaning membership, until the toggle
  // reports otherwise.
  const [roomOwners, setRoomOwners] = useState(false)
  const { addRoomsToGroup } = useAddRoomsToGroup({ groupId })
  const roomIds = chosen.map(({ typeSpecificProps }) => typeSpecificProps.id)
  return (
    <AddLinks
      type={SearchEntityType.room}
      typeSpecificFilters={linkable}
      suppressionList={useKnownGroupRooms({ groupId }).map(({ id }) => `room-${id}`)}
      chosen={chosen}
      onChosenChange={setChosen}
      onLink={() => addRoomsToGroup({ roomIds, roomOwners })}
      addId="add_room"
      linkId="link_room_to_group"
    >
      <RoomOwnershipToggle label={<Translate id="select_the_type_of_room_membership" />} onChange={setRoomOwners} />
    </AddLinks>
  )
}
