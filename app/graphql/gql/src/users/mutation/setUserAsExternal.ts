/*
 * Marks a user as external and reads back that flag.
 */
import { gql } from '~/graphql/gql/gql'

export const SET_USER_AS_EXTERNAL = gql<'SetUserAsExternal'>`
  mutation SetUserAsExternal($userId: Int!) {
    setUserAsExternal(userId: $userId) {
      id
      external
    }
  }
`
