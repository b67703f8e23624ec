import { gql } from '~/graphql/gql/gql'
import { BADGE_DETAILS_FIELDS } from '../fragments/badgeDetailsFragment'

export const ADD_BADGE_TO_USER = gql<'AddBadgeToUser'>`
  mutation AddBadgeToUser($input: AddBadgeInput!) {
    addBadgeToUser(input: $input) {
      id
      showInProfile
      deleted
      badge {
        ...badgeDetailsFields
      }
    }
  }
  ${BADGE_DETAILS_FIELDS}
`
