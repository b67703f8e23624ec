/*
 * Looks members up by address on demand; the returned function resolves to the members themselves,
 * not to the whole answer.
 */
import { useCallback } from 'react'
import { GET_USERS_BY_EMAILS } from '~/graphql/gql/src/users/query/getUsersByEmails'
import { useLazyQuery } from '~/graphql/polyfill/useLazyQuery'

/** Finds the members who have one of several addresses. */
export function useUsersByEmails({
  fetchPolicy = 'cache-first',
}: {
  fetchPolicy?: 'cache-first' | 'network-only'
} = {}) {
  const [run, { loading, error }] = useLazyQuery(GET_USERS_BY_EMAILS, { fetchPolicy })
  const getUsersByEmails = useCallback(
    async ({ emails, userStatus }: { emails: string[]; userStatus?: string }) => {
      // Lower case makes "Eva@" and "eva@" one request and one cache entry.
      const input = { emails: emails.map((email) => email.toLowerCase()), userStatus }
      const found = await run({ variables: { input } })
      // A null answer becomes an empty list, so callers can loop over it unchecked.
      return found.getUsersByEmails ?? []
    },
    [run],
  )
  return { getUsersByEmails, loading, error }
}
