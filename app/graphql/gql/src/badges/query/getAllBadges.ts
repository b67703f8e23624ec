import { gql } from '~/graphql/gql/gql'
import { BADGE_DETAILS_FIELDS } from '../fragments/badgeDetailsFragment'

export const GET_ALL_BADGES = gql<'GetAllBadges'>`
  query GetAllBadges {
    getAllBadges {
      ...badgeDetailsFields
    }
  }
  ${BADGE_DETAILS_FIELDS}
`
