import { useQuery } from '@apollo/client/react'
import { GET_MY_MENU } from '~/graphql/gql/src/menu'
import type { MenuDocument } from '../MenuDocument'

/** The member's menu as the server sent it. */
export function useMenu() {
  const { loading, error, data, refetch } = useQuery(GET_MY_MENU)
  return { loading, error, data: (data?.getMyMenu ?? null) as MenuDocument | null, refetch }
}
