/*
 * Looks up a member by email address when told to: nothing is asked until `searchForMemberByEmail`
 * is called. The call hands back what the lazy query returns, and the member also appears as
 * `data`.
 */
import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useCallback } from 'react'
import { SEARCH_FOR_MEMBER_BY_EMAIL } from '~/graphql/gql/src/search/query/searchForMemberByEmail'
import { useLazyQuery } from '~/graphql/polyfill/useLazyQuery'

/** Tells whose an address is; `data` is empty where it is nobody's. */
export function useLazySearchForMemberByEmail(fetchPolicy: WatchQueryFetchPolicy = 'cache-first') {
  const [run, { loading, error, data }] = useLazyQuery(SEARCH_FOR_MEMBER_BY_EMAIL, { fetchPolicy })
  const searchForMemberByEmail = useCallback((email: string) => run({ variables: { email } }), [run])
  return { searchForMemberByEmail, loading, error, data: data?.searchForMemberByEmail }
}
