import { gql } from '~/graphql/gql/gql'
import { BADGE_DETAILS_FIELDS } from '../fragments/badgeDetailsFragment'

export const UPDATE_BADGE = gql<'UpdateBadge'>`
  mutation UpdateBadge($input: UpdateBadgeInput!) {
    updateBadge(input: $input) {
      ...badgeDetailsFields
    }
  }
  ${BADGE_DETAILS_FIELDS}
`
