/*
 * Deletes an authentication server, which comes back flagged through `deleted` under its id.
 */
import { gql } from '~/graphql/gql/gql'

export const DELETE_AUTH_SERVER = gql<'DeleteAuthServer'>`
  mutation DeleteAuthServer($authServerId: Int!) {
    deleteAuthServer(authServerId: $authServerId) {
      id
      deleted
    }
  }
`
