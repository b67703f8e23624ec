import { REMOVE_MEMBER_FROM_ROOM } from '~/graphql/gql/src/rooms/mutation/removeMemberFromRoom'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { showMemberChange } from '../cacheUpdates/showMemberChange'
import { readRoomAgain } from '../readAgain'

/** The member goes from every list at once, and comes back when the server refuses. */
export function useRemoveMemberFromRoom({ roomId }: { roomId: number | string }) {
  const [removeMemberFromRoom, state] = useChange(async (client, userId: number | string) => {
    const input = { roomId: Number(roomId), userId: Number(userId) }
    await showMemberChange(client.cache, input, () => sendChange(client, REMOVE_MEMBER_FROM_ROOM, { input }))
    void readRoomAgain(client, input.roomId) // for the number of its members
  })
  return { removeMemberFromRoom, ...state }
}
