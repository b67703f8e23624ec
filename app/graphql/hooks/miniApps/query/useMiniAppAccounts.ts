import { useCallback, useEffect, useState } from 'react'
import { GET_MINI_APP_ACCOUNTS } from '~/graphql/gql/src/miniApps/query/getMiniAppAccounts'
import { usePagedQueryWithoutInput } from '~/graphql/polyfill/usePagedQuery'

/** The accounts in which the tenant's mini apps run. There are few: all pages follow by themselves. */
export function useMiniAppAccounts() {
  const { answer, hasMore, fetchMore, error, refetch } = usePagedQueryWithoutInput(GET_MINI_APP_ACCOUNTS, {
    list: 'accounts',
    fetchPolicy: 'cache-and-network',
  })
  const [pageFailure, setPageFailure] = useState<unknown>()
  const readNext = useCallback(() => fetchMore().then(() => setPageFailure(undefined), setPageFailure), [fetchMore])
  const end = hasMore && answer?.cursor
  useEffect(() => {
    if (end) void readNext()
  }, [end, readNext])
  return {
    data: answer?.accounts ?? undefined,
    error: error ?? pageFailure,
    /** Reads once more what could not be read. */
    refetch: error ? refetch : readNext,
  }
}
