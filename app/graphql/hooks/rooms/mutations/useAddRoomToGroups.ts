/*
 * Sends one room and a list of groups to the server in a single change, and hands over the cache
 * update that goes with it. `roomOwners` decides the kind of link for all groups of a call.
 */
import { ADD_ROOM_TO_GROUPS } from '~/graphql/gql/src/rooms/mutation/addRoomToGroups'
import { showOwnership } from '~/graphql/hooks/groups/cachedGroups'
import { sendGroupChange } from '~/graphql/hooks/groups/groupChanges'
import { anyAnswer, useChange } from '~/graphql/polyfill/useChange'

/** Links groups to a room, as its members or as its owners. */
export function useAddRoomToGroups({ roomId }: { roomId: number }) {
  const [addRoomToGroups, state] = useChange(
    (client, { groupIds, roomOwners = false }: { groupIds: number[]; roomOwners?: boolean }) =>
      sendGroupChange(
        client,
        anyAnswer(ADD_ROOM_TO_GROUPS),
        { input: { roomId, groupIds, roomOwners } },
        {
          // The update gets the same `roomOwners` as the input, so that the cache shows the kind
          // of link that was asked for.
          store: (cache) => showOwnership(cache, { groupIds, roomIds: [roomId], roomOwners }),
        },
      ),
  )
  return { addRoomToGroups, ...state }
}
