import { SET_MEMBER_AS_ROOM_OWNER } from '~/graphql/gql/src/rooms/mutation/setMemberAsRoomOwner'
import { GET_USER } from '~/graphql/gql/src/users/query/getUser'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { showMemberChange } from '../cacheUpdates/showMemberChange'
import { readMeAgain } from '../readAgain'

interface Ownership {
  userId: number | string
  isAdmin: boolean
}

/** Gives or takes the ownership of a room. It shows everywhere at once, until the server refuses. */
export function useSetMemberAsRoomOwner({ roomId }: { roomId: number | string }) {
  const [setMemberAsRoomOwner, state] = useChange(async (client, { userId, isAdmin }: Ownership) => {
    const input = { roomId: Number(roomId), userId: Number(userId), isAdmin }
    await showMemberChange(client.cache, input, () => sendChange(client, SET_MEMBER_AS_ROOM_OWNER, { input }))
    if (client.readQuery({ query: GET_USER })?.getMySettings?.id === input.userId) void readMeAgain(client)
  })
  return { setMemberAsRoomOwner, ...state }
}
