import { useQuery } from '@apollo/client/react'
import { useMemo } from 'react'
import type { subscriptionsDetailsFieldsFragment } from '~/graphql/gql/generated'
import { GET_SUBSCRIPTIONS } from '~/graphql/gql/src/subscriptions/query/getSubscriptions'
import { parseJSON } from '~/graphql/polyfill/parseJSON'

const withProps = <Entry extends { typeSpecificProps: unknown }>(entries: Entry[] | null) =>
  (entries ?? []).map((entry) => ({ ...entry, typeSpecificProps: parseJSON(entry.typeSpecificProps) }))

/** The cache, which decodes JSON elsewhere, has not seen them. */
const decode = ({ hashtags, rooms, users, savedSearches, ...follows }: subscriptionsDetailsFieldsFragment) => ({
  ...follows,
  hashtags: parseJSON(hashtags),
  rooms: withProps(rooms),
  users: users ?? [],
  savedSearches: withProps(savedSearches),
})

export type Subscriptions = ReturnType<typeof decode>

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
  })
  const answer = (data ?? previousData)?.getSubscriptions
  const subscriptions = useMemo(() => answer && decode(answer), [answer])
  return { data: subscriptions ?? undefined, loading, error, refetch }
}
