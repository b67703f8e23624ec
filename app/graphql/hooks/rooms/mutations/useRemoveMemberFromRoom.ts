import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import { REMOVE_MEMBER_FROM_ROOM } from '~/graphql/gql/src/rooms/mutation/removeMemberFromRoom'
import { useChange } from '~/graphql/polyfill/useChange'
import { showMemberChange } from '../cacheUpdates/showMemberChange'
import { readRoomAgain } from '../readAgain'

/** The member goes from every list at once, and comes back when the server refuses. */
export function useRemoveMemberFromRoom({ roomId }: { roomId: number | string }) {
  const client = useApolloClient()
  const [remove, state] = useChange(REMOVE_MEMBER_FROM_ROOM)
  const removeMemberFromRoom = useCallback(
    async (memberId: number | string) => {
      const input = { roomId: Number(roomId), userId: Number(memberId) }
      await showMemberChange(client.cache, input, () => remove({ input }))
      void readRoomAgain(client, input.roomId) // for the number of its members
    },
    [client, remove, roomId],
  )
  return { removeMemberFromRoom, ...state }
}
