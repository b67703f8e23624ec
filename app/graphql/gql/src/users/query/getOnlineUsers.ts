/*
 * Reads who is online; the operation name begins in lower case here.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_ONLINE_USERS = gql<'getOnlineUsers'>`
  query getOnlineUsers {
    getOnlineUsers {
      id
      status
      lastActivityTimestamp
      device
    }
  }
`
