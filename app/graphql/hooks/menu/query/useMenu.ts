import { useApolloClient, useQuery } from '@apollo/client/react'
import { useCallback } from 'react'
import { GET_MY_MENU } from '~/graphql/gql/src/menu'
import type { MenuDocument } from '../MenuDocument'
import { fetchMenu } from './fetchMenu'

/** The member's menu as the server sent it; null until it is there. `loading` and `error` are those of the first load. */
export function useMenu() {
  const client = useApolloClient()
  const { loading, error, data } = useQuery(GET_MY_MENU)
  const refetch = useCallback(() => fetchMenu(client), [client])
  return { loading, error, data: (data?.getMyMenu ?? null) as MenuDocument | null, refetch }
}
