/*
 * Room-level counterpart of ALL_POSTS_READ_HOMEFEED: roomId is required too, and comes back in the
 * event beside action.
 */
import { gql } from '~/graphql/gql/gql'

export const ALL_POSTS_READ_ROOM = gql<'AllPostsReadRoom'>`
  subscription AllPostsReadRoom($appId: Int!, $userId: Int!, $roomId: Int!, $action: NotificationUpdateCountAction) {
    allPostsReadRoom(appId: $appId, userId: $userId, roomId: $roomId, action: $action) {
      appId
      userId
      roomId
      action
    }
  }
`
