/*
 * Sends the chosen search entries to the server as new members of one room, and hands back the
 * sender with the state of the change.
 */
import { ADD_MEMBERS_TO_ROOM } from '~/graphql/gql/src/rooms/mutation/addMembersToRoom'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'

/** Adds single members, without groups or owners among them. */
export function useAddMembersToRoom({ roomId }: { roomId: number | string }) {
  const [addMembersToRoom, state] = useChange((client, members: SearchEntity[]) => {
    // The number sits in `typeSpecificProps`; the entry's own `id` reads like `user-12`, which
    // `Number` would turn into NaN.
    const userIds = members.map(({ typeSpecificProps }) => Number(typeSpecificProps?.id))
    return sendChange(client, ADD_MEMBERS_TO_ROOM, { input: { roomId: Number(roomId), userIds } })
  })
  return { addMembersToRoom, ...state }
}
