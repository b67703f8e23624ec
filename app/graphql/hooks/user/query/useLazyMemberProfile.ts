/*
 * Fetches a member's profile when the returned function is called, not when the component is
 * drawn.
 */
import { useCallback } from 'react'
import { GET_MEMBER_PROFILE } from '~/graphql/gql/src/users/query/getMemberProfile'
import { useLazyQuery } from '~/graphql/polyfill/useLazyQuery'

export function useLazyMemberProfile({
  fetchPolicy = 'cache-first',
}: {
  fetchPolicy?: 'cache-first' | 'network-only'
} = {}) {
  const [run, { loading, error }] = useLazyQuery(GET_MEMBER_PROFILE, { fetchPolicy })
  // "2" and 2 become the same variables, so under "cache-first" they share one cached answer.
  const getMemberProfile = useCallback(
    ({ userId }: { userId: number | string }) => run({ variables: { userId: Number(userId) } }),
    [run],
  )
  return { getMemberProfile, loading, error }
}
