import { useQuery } from '@apollo/client/react'
import { useCallback } from 'react'
import { GET_MY_MENU } from '~/graphql/gql/src/menu/query/getMyMenu'
import { inTurn } from '../inTurn'
import type { MenuDocument } from '../MenuDocument'

/** The member's menu as the server sent it; null until it is there. `loading` and `error` are those of the first load. */
export function useMenu() {
  const { loading, error, data, client } = useQuery(GET_MY_MENU)
  const refetch = useCallback(
    () =>
      // in turn with the changes: a menu from before one would undo it for a moment
      inTurn('menu', async () => {
        await client.query({ query: GET_MY_MENU }).catch(() => {}) // the first load, should it still be under way
        return client.query({ query: GET_MY_MENU, fetchPolicy: 'network-only' })
      }),
    [client],
  )
  return { loading, error, data: (data?.getMyMenu ?? null) as MenuDocument | null, refetch }
}
