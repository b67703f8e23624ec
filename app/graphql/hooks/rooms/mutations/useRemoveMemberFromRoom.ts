/*
 * Removes one member from a room, with a cache update handed along to `sendChange`, and asks again
 * about the membership afterwards.
 */
import { REMOVE_MEMBER_FROM_ROOM } from '~/graphql/gql/src/rooms/mutation/removeMemberFromRoom'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { changeRoomMember } from '../cacheUpdates/changeRoomMember'
import { readMembershipAgain } from '../readAgain'

/** The member goes from every list at once, and comes back when the server refuses. */
export function useRemoveMemberFromRoom({ roomId }: { roomId: number | string }) {
  const [removeMemberFromRoom, state] = useChange(async (client, userId: number | string) => {
    const input = { roomId: Number(roomId), userId: Number(userId) }
    // `input` serves both the server and the cache, so both mean the same member.
    await sendChange(client, REMOVE_MEMBER_FROM_ROOM, { input }, (cache) =>
      changeRoomMember(cache, input, (_, { DELETE }) => DELETE),
    )
    // Reached only when the server has agreed, as a refusal rejects above.
    readMembershipAgain(client, input)
  })
  return { removeMemberFromRoom, ...state }
}
