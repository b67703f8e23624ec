import { gql } from '~/graphql/gql/gql'

export const ADD_BADGE_TO_MULTIPLE_USERS = gql<'AddBadgeToMultipleUsers'>`
  mutation AddBadgeToMultipleUsers($input: AddBadgeToMultipleInput!) {
    addBadgeToMultipleUsers(input: $input) {
      success {
        email
        userId
      }
      fail {
        email
        userId
      }
    }
  }
`
