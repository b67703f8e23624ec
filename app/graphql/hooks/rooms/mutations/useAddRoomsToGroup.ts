/*
 * Sends one group and a list of rooms to the server in a single change, together with the matching
 * cache update. `roomOwners` holds for all rooms of a call, and members are the default.
 */
import { ADD_ROOMS_TO_GROUP } from '~/graphql/gql/src/rooms/mutation/addRoomsToGroup'
import { showOwnership } from '~/graphql/hooks/groups/cachedGroups'
import { sendGroupChange } from '~/graphql/hooks/groups/groupChanges'
import { anyAnswer, useChange } from '~/graphql/polyfill/useChange'

/** Links rooms to a group, whose members belong to them or own them. */
export function useAddRoomsToGroup({ groupId }: { groupId: number }) {
  const [addRoomsToGroup, state] = useChange(
    (client, { roomIds, roomOwners = false }: { roomIds: number[]; roomOwners?: boolean }) =>
      sendGroupChange(
        client,
        anyAnswer(ADD_ROOMS_TO_GROUP),
        { input: { roomIds, groupId, roomOwners } },
        {
          // `showOwnership` takes lists on both sides, so the one group goes in as a list of one,
          // with the same `roomOwners` as the input.
          store: (cache) => showOwnership(cache, { groupIds: [groupId], roomIds, roomOwners }),
          linksOf: groupId,
        },
      ),
  )
  return { addRoomsToGroup, ...state }
}
