/*
 * Disables a user and reads back the flag for the cache.
 */
import { gql } from '~/graphql/gql/gql'

export const DISABLE_USER = gql<'DisableUser'>`
  mutation DisableUser($userId: Int!) {
    disableUser(userId: $userId) {
      id
      disabled
    }
  }
`
