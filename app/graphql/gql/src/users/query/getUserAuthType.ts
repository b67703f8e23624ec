/*
 * Reads how one user signs in, as a bare value without sub-fields.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_USER_AUTH_TYPE = gql<'GetUserAuthType'>`
  query GetUserAuthType($userId: Int!) {
    getUserAuthType(userId: $userId)
  }
`
