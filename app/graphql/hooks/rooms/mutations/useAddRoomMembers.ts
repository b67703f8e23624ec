import { useApolloClient } from '@apollo/client/react'
import { useCallback } from 'react'
import { ADD_ROOM_MEMBERS } from '~/graphql/gql/src/rooms/mutation/addRoomMembers'
import type { SearchEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { useChange } from '~/graphql/polyfill/useChange'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { readRoomAgain } from '../readAgain'

interface NewMembers {
  /** Members and groups. */
  owners: SearchEntity[]
  members: SearchEntity[]
}

export function useAddRoomMembers({ roomId }: { roomId: number | string }) {
  const client = useApolloClient()
  const { stringifyJSON } = useStringifyJSON()
  const [add, state] = useChange(ADD_ROOM_MEMBERS)
  const addRoomMembers = useCallback(
    async ({ owners, members }: NewMembers) => {
      const id = Number(roomId)
      await add({ input: { roomId: id, owners: stringifyJSON(owners), members: stringifyJSON(members) } })
      // The answer doesn't tell to which groups the members belong, so it can't take the place of the list.
      const lists = client.refetchQueries({
        include: 'active',
        onQueryUpdated: ({ queryName, variables }) => queryName === 'GetUserList' && variables.input.id === id,
      })
      await Promise.all([lists.catch(() => {}), readRoomAgain(client, id)])
    },
    [client, add, roomId, stringifyJSON],
  )
  return { addRoomMembers, ...state }
}
