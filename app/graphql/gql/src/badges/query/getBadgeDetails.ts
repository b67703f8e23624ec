import { gql } from '~/graphql/gql/gql'
import { BADGE_DETAILS_FIELDS } from '../fragments/badgeDetailsFragment'

export const GET_BADGE_DETAILS = gql<'GetBadgeDetails'>`
  query GetBadgeDetails($badgeId: Int!) {
    getBadgeDetails(badgeId: $badgeId) {
      ...badgeDetailsFields
      memberCount
    }
  }
  ${BADGE_DETAILS_FIELDS}
`
