import { gql } from '~/graphql/gql/gql'

export const REMOVE_BADGE_FROM_USER = gql<'RemoveBadgeFromUser'>`
  mutation RemoveBadgeFromUser($input: RemoveBadgeInput!) {
    removeBadgeFromUser(input: $input) {
      id
      deleted
    }
  }
`
