/*
 * Listens for user list changes in one room; the notice is a bare value.
 */
import { gql } from '~/graphql/gql/gql'

export const USER_LIST_UPDATED = gql<'UserListUpdated'>`
  subscription UserListUpdated($appId: Int!, $roomId: Int!) {
    userListUpdated(appId: $appId, roomId: $roomId)
  }
`
