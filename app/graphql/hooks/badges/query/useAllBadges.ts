import { useQuery } from '@apollo/client/react'
import type { GetAllBadgesQuery } from '~/graphql/gql/generated'
import { GET_ALL_BADGES } from '~/graphql/gql/src/badges/query/getAllBadges'

const none: NonNullable<GetAllBadgesQuery['getAllBadges']> = []

/** Every badge of the tenant. */
export function useAllBadges() {
  const { loading, error, data, refetch } = useQuery(GET_ALL_BADGES, { fetchPolicy: 'cache-and-network' })
  return { loading, error, data: data?.getAllBadges ?? none, isAnswered: !!data?.getAllBadges, refetch }
}
