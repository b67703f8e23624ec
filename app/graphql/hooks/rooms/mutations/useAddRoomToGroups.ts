import { ADD_ROOM_TO_GROUPS } from '~/graphql/gql/src/rooms/mutation/addRoomToGroups'
import { tellGroupChange } from '~/graphql/hooks/groups/groupChanges'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

/** Links groups to a room, as its members or as its owners. */
export function useAddRoomToGroups({ roomId }: { roomId: number }) {
  const [addRoomToGroups, state] = useChange(
    async (client, { groupIds, roomOwners = false }: { groupIds: number[]; roomOwners?: boolean }) => {
      const answer = await sendChange(client, ADD_ROOM_TO_GROUPS, { input: { roomId, groupIds, roomOwners } })
      tellGroupChange()
      return answer
    },
  )
  return { addRoomToGroups, ...state }
}
