import { gql } from '~/graphql/gql/gql'
import { BADGE_DETAILS_FIELDS } from '../fragments/badgeDetailsFragment'

export const CREATE_BADGE = gql<'CreateBadge'>`
  mutation CreateBadge($input: CreateBadgeInput!) {
    createBadge(input: $input) {
      ...badgeDetailsFields
    }
  }
  ${BADGE_DETAILS_FIELDS}
`
