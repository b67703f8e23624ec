/*
 * Listens for home feed read events of one user in one app; action may be omitted.
 */
import { gql } from '~/graphql/gql/gql'

export const ALL_POSTS_READ_HOMEFEED = gql<'AllPostsReadHomefeed'>`
  subscription AllPostsReadHomefeed($appId: Int!, $userId: Int!, $action: NotificationUpdateCountAction) {
    allPostsReadHomefeed(appId: $appId, userId: $userId, action: $action) {
      appId
      userId
      action
    }
  }
`
