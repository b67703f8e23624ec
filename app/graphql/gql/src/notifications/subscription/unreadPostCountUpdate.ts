import { gql } from '~/graphql/gql/gql'

export const UNREAD_POST_COUNT_UPDATE = gql<'UnreadPostCountUpdate'>`
  subscription UnreadPostCountUpdate($appId: Int!, $userId: Int) {
    unreadPostCountUpdate(appId: $appId, userId: $userId) {
      appId
      userId
      roomId
      action
    }
  }
`
