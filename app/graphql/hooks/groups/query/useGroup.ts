/*
 * Gives access to a group's record in two ways: `useGroup` watches it, showing the cached one
 * while it is fetched, and `useReadGroup` returns a function that reads it on demand. The first
 * listens to group changes, the second can announce one.
 */
import { useApolloClient, useQuery } from '@apollo/client/react'
import { useCallback } from 'react'
import type { GetGroupQuery } from '~/graphql/gql/generated'
import { GET_GROUP } from '~/graphql/gql/src/groups/query/getGroup'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { readListIfGone } from '~/graphql/polyfill/useChange'
import { tellGroupChange, useGroupChanges } from '../groupChanges'

export type GroupRecord = NonNullable<GetGroupQuery['getGroup']>

export function useGroup({ id }: { id: number }) {
  const { data, loading, error, refetch } = useQuery(GET_GROUP, {
    variables: { id },
    fetchPolicy: 'cache-and-network',
  })
  // Leaves out `linksOf`, so the record is read again whichever group has changed.
  useGroupChanges(() => refetch())
  return { data: data?.getGroup ?? undefined, loading, error, refetch }
}

/** Reads a group as it is on the server now; nothing for one that is gone, which then leaves the lists, too. */
export function useReadGroup() {
  const client = useApolloClient()
  return useCallback(
    (id: number) => {
      // A null group becomes `undefined`; a failed read is left to `readListIfGone`, with
      // `tellGroupChange` to call on.
      const read = readAnew(client, { query: GET_GROUP, variables: { id } })
      return readListIfGone(
        read.then(({ data }) => data?.getGroup ?? undefined),
        tellGroupChange,
      )
    },
    [client],
  )
}
