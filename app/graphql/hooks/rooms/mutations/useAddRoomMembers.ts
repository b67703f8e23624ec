import { ADD_ROOM_MEMBERS } from '~/graphql/gql/src/rooms/mutation/addRoomMembers'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { sendChange, useChange } from '~/graphql/polyfill/useChange'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { readRoomOfMembersAgain } from '../readAgain'

interface NewMembers {
  /** Members and groups. */
  owners: SearchEntity[]
  members: SearchEntity[]
}

export function useAddRoomMembers({ roomId }: { roomId: number | string }) {
  const { stringifyJSON } = useStringifyJSON()
  const [addRoomMembers, state] = useChange(async (client, { owners, members }: NewMembers) => {
    const id = Number(roomId)
    const input = { roomId: id, owners: stringifyJSON(owners), members: stringifyJSON(members) }
    await sendChange(client, ADD_ROOM_MEMBERS, { input })
    // The answer doesn't tell to which groups the members belong, so it can't take the place of the list.
    const lists = client.refetchQueries({
      include: 'active',
      // News of the change may have had the list ask already.
      onQueryUpdated: (query) =>
        query.queryName === 'GetUserList' && query.variables.input.id === id && !query.getCurrentResult().loading,
    })
    await Promise.all([lists.catch(() => {}), readRoomOfMembersAgain(client, id)])
  })
  return { addRoomMembers, ...state }
}
