import { useQuery } from '@apollo/client/react'
import { GET_BADGE_DETAILS } from '~/graphql/gql/src/badges/query/getBadgeDetails'
import { noBadge } from './useLazyBadgeDetails'

/** One badge, and how many members hold it. */
export function useBadgeDetails({ badgeId }: { badgeId: number }) {
  const { loading, error, data, refetch } = useQuery(GET_BADGE_DETAILS, {
    variables: { badgeId },
    fetchPolicy: 'cache-and-network',
  })
  return { loading, error, data: data?.getBadgeDetails ?? noBadge, isAnswered: !!data?.getBadgeDetails, refetch }
}
