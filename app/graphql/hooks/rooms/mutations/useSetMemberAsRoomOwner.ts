import { SET_MEMBER_AS_ROOM_OWNER } from '~/graphql/gql/src/rooms/mutation/setMemberAsRoomOwner'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { changeRoomMember } from '../cacheUpdates/changeRoomMember'
import { readMembershipAgain } from '../readAgain'

interface Ownership {
  userId: number | string
  isAdmin: boolean
}

/** Gives or takes the ownership of a room. It shows in every list at once, and is taken back when the server refuses. */
export function useSetMemberAsRoomOwner({ roomId }: { roomId: number | string }) {
  const [setMemberAsRoomOwner, state] = useChange(async (client, { userId, isAdmin }: Ownership) => {
    const input = { roomId: Number(roomId), userId: Number(userId), isAdmin }
    await sendChange(client, SET_MEMBER_AS_ROOM_OWNER, { input }, (cache) =>
      changeRoomMember(cache, input, { isRoomAdmin: () => isAdmin }),
    )
    readMembershipAgain(client, input)
  })
  return { setMemberAsRoomOwner, ...state }
}
