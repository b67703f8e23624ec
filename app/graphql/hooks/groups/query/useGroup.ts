import { useApolloClient, useQuery } from '@apollo/client/react'
import { useCallback } from 'react'
import type { GetGroupQuery } from '~/graphql/gql/generated'
import { GET_GROUP } from '~/graphql/gql/src/groups/query/getGroup'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { useGroupChanges } from '../groupChanges'

export type GroupRecord = NonNullable<GetGroupQuery['getGroup']>

export function useGroup({ id }: { id: number }) {
  const { data, loading, error, refetch } = useQuery(GET_GROUP, {
    variables: { id },
    fetchPolicy: 'cache-and-network',
  })
  useGroupChanges(() => refetch())
  return { data: data?.getGroup ?? undefined, loading, error, refetch }
}

/** Reads a group as it is on the server now; nothing for one that is gone. */
export function useReadGroup() {
  const client = useApolloClient()
  return useCallback(
    async (id: number) => (await readAnew(client, { query: GET_GROUP, variables: { id } })).data?.getGroup ?? undefined,
    [client],
  )
}
