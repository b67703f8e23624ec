import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import { SET_MEMBER_AS_ROOM_OWNER } from '~/graphql/gql/src/rooms/mutation/setMemberAsRoomOwner'
import { GET_USER } from '~/graphql/gql/src/users/query/getUser'
import { useChange } from '~/graphql/polyfill/useChange'
import { showMemberChange } from '../cacheUpdates/showMemberChange'
import { readMeAgain } from '../readAgain'

interface Ownership {
  userId: number | string
  isAdmin: boolean
}

/** Gives or takes the ownership of a room. It shows everywhere at once, until the server refuses. */
export function useSetMemberAsRoomOwner({ roomId }: { roomId: number | string }) {
  const client = useApolloClient()
  const [set, state] = useChange(SET_MEMBER_AS_ROOM_OWNER)
  const setMemberAsRoomOwner = useCallback(
    async ({ userId, isAdmin }: Ownership) => {
      const input = { roomId: Number(roomId), userId: Number(userId), isAdmin }
      await showMemberChange(client.cache, input, () => set({ input }))
      if (client.readQuery({ query: GET_USER })?.getMySettings?.id === input.userId) void readMeAgain(client)
    },
    [client, set, roomId],
  )
  return { setMemberAsRoomOwner, ...state }
}
