/*
 * Clears the external mark, read back through the same `external` field.
 */
import { gql } from '~/graphql/gql/gql'

export const SET_USER_AS_INTERNAL = gql<'SetUserAsInternal'>`
  mutation SetUserAsInternal($userId: Int!) {
    setUserAsInternal(userId: $userId) {
      id
      external
    }
  }
`
