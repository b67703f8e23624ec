import { useCallback } from 'react'
import type { GetBadgeDetailsQuery } from '~/graphql/gql/generated'
import { GET_BADGE_DETAILS } from '~/graphql/gql/src/badges/query/getBadgeDetails'
import { useLazyQuery } from '~/graphql/polyfill/useLazyQuery'

type Badge = NonNullable<GetBadgeDetailsQuery['getBadgeDetails']>
/**
 * Shared by all renders, so that `data` keeps its identity while there is no badge and effects
 * that depend on it don't run again.
 */
const noBadge = [] as Partial<Badge>

export function useLazyBadgeDetails() {
  const [run, { loading, error, data }] = useLazyQuery(GET_BADGE_DETAILS)
  const getBadgeDetails = useCallback(({ badgeId }: { badgeId: number }) => run({ variables: { badgeId } }), [run])
  return { loading, error, data: data?.getBadgeDetails ?? noBadge, getBadgeDetails }
}
