import { useQuery } from '@apollo/client/react'
import { useMemo } from 'react'
import { serversWord } from '~/graphql/client/freshRecordLink'
import type { subscriptionsDetailsFieldsFragment } from '~/graphql/gql/generated'
import { GET_SUBSCRIPTIONS } from '~/graphql/gql/src/subscriptions/query/getSubscriptions'

const withLists = (follows: subscriptionsDetailsFieldsFragment) => ({
  ...follows,
  rooms: follows.rooms ?? [],
  users: follows.users ?? [],
  savedSearches: follows.savedSearches ?? [],
})

export type Subscriptions = ReturnType<typeof withLists>

interface SubscriptionsOptions {
  userId: number
  /** One kind of follows; all of them without it. */
  type?: string
}

/**
 * What a member follows, as the server knows it now. The cache never holds it: its marks of what is followed are about
 * the signed-in member, and its rooms are complete.
 */
export function useSubscriptions({ userId, type }: SubscriptionsOptions) {
  const { data, previousData, loading, error, refetch } = useQuery(GET_SUBSCRIPTIONS, {
    variables: { input: { userId, type } },
    fetchPolicy: 'no-cache',
    context: serversWord,
  })
  const answer = (data ?? previousData)?.getSubscriptions
  const subscriptions = useMemo(() => answer && withLists(answer), [answer])
  return { data: subscriptions ?? undefined, loading, error, refetch }
}
