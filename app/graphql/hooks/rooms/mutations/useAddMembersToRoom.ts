import { useCallback } from 'react'
import { ADD_MEMBERS_TO_ROOM } from '~/graphql/gql/src/rooms/mutation/addMembersToRoom'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { useChange } from '~/graphql/polyfill/useChange'

/** Adds single members, without groups or owners among them. */
export function useAddMembersToRoom({ roomId }: { roomId: number | string }) {
  const [add, state] = useChange(ADD_MEMBERS_TO_ROOM)
  const addMembersToRoom = useCallback(
    (members: SearchEntity[]) => {
      const userIds = members.map(({ typeSpecificProps }) => Number(typeSpecificProps?.id))
      return add({ input: { roomId: Number(roomId), userIds } })
    },
    [add, roomId],
  )
  return { addMembersToRoom, ...state }
}
