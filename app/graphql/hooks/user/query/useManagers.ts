/*
 * Loads the list of managers and gives an empty list until there is one; `isAnswered` tells that
 * apart from an answer without entries.
 */
import { useQuery } from '@apollo/client/react'
import { useMemo } from 'react'
import type { GetManagersQuery } from '~/graphql/gql/generated'
import { GET_MANAGERS } from '~/graphql/gql/src/users/query/getManagers'

export type Manager = NonNullable<GetManagersQuery['getManagers']>[number]

/** As whom the member may act. */
export function useManagers() {
  const { loading, error, data, refetch } = useQuery(GET_MANAGERS)
  // Memoized, as a new [] on each drawing would set off effects that depend on it.
  return {
    data: useMemo(() => data?.getManagers ?? [], [data]),
    isAnswered: !!data?.getManagers,
    loading,
    error,
    refetch,
  }
}
