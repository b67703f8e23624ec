/*
 * Reverses `DISABLE_USER` and reads back the same `disabled` flag.
 */
import { gql } from '~/graphql/gql/gql'

export const REACTIVATE_USER = gql<'ReactivateUser'>`
  mutation ReactivateUser($userId: Int!) {
    reactivateUser(userId: $userId) {
      id
      disabled
    }
  }
`
