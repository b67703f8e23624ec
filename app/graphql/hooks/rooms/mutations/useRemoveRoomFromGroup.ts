import { GET_GROUP_ROOMS } from '~/graphql/gql/src/groups/query/getGroupRooms'
import { REMOVE_ROOM_FROM_GROUP } from '~/graphql/gql/src/rooms/mutation/removeRoomFromGroup'
import { tellGroupChange } from '~/graphql/hooks/groups/groupChanges'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

/** Unlinks a room. It leaves the group's list of rooms, as that was found by `searchValue`, once the server has answered. */
export function useRemoveRoomFromGroup({ groupId }: { groupId: number }) {
  const [removeRoomFromGroup, state] = useChange(async (client, roomId: number, searchValue: string = '') => {
    const group = await sendChange(client, REMOVE_ROOM_FROM_GROUP, { input: { roomId, groupId } })
    client.cache.updateQuery(
      { query: GET_GROUP_ROOMS, variables: { input: { groupId, searchValue } } },
      (held) =>
        held?.getGroupRooms && {
          getGroupRooms: {
            ...held.getGroupRooms,
            rooms: held.getGroupRooms.rooms?.filter(({ id }) => id !== roomId) ?? null,
          },
        },
    )
    tellGroupChange()
    return group
  })
  return { removeRoomFromGroup, ...state }
}
