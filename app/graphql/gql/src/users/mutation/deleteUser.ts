/*
 * Deletes a user, whose changed state is read through `disabled`.
 */
import { gql } from '~/graphql/gql/gql'

export const DELETE_USER = gql<'DeleteUser'>`
  mutation DeleteUser($userId: Int!) {
    deleteUser(userId: $userId) {
      id
      disabled
    }
  }
`
