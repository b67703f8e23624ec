import { useCallback, useEffect, useState } from 'react'
import type { miniAppAccountFieldsFragment } from '~/graphql/gql/generated'
import { GET_MINI_APP_ACCOUNTS } from '~/graphql/gql/src/miniApps/query/getMiniAppAccounts'
import { usePagedQueryWithoutInput } from '~/graphql/polyfill/usePagedQuery'

export type MiniAppAccount = miniAppAccountFieldsFragment

/** The accounts in which the tenant's mini apps run. There are few: all pages follow by themselves. */
export function useMiniAppAccounts() {
  const { answer, hasMore, fetchMore, error, refetch, refetchHeld } = usePagedQueryWithoutInput(GET_MINI_APP_ACCOUNTS, {
    list: 'accounts',
    fetchPolicy: 'cache-and-network',
  })
  const [pageFailure, setPageFailure] = useState<Error>()
  const count = answer?.accounts?.length
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page asks for the next
  useEffect(() => {
    if (hasMore) fetchMore().catch(setPageFailure)
  }, [hasMore, count, fetchMore])
  const readAgain = useCallback(() => {
    setPageFailure(undefined)
    return refetch()
  }, [refetch])
  return { data: answer?.accounts ?? undefined, error: error ?? pageFailure, refetch: readAgain, refetchHeld }
}
