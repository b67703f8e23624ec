import { GET_BADGE_DETAILS } from '~/graphql/gql/src/badges/query/getBadgeDetails'
import { useFreshRead } from '~/graphql/polyfill/useFreshRead'

/** One badge, and how many members hold it. */
export const useBadgeDetails = ({ badgeId }: { badgeId: number }) =>
  useFreshRead(GET_BADGE_DETAILS, 'getBadgeDetails', { badgeId })
