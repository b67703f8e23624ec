import { gql } from '~/graphql/gql/gql'

export const NOTIFICATION_LIST_HAS_NEW_POST = gql<'NotificationListHasNewPost'>`
  subscription NotificationListHasNewPost($appId: Int!, $userId: Int!, $action: NotificationUpdateCountAction) {
    notificationListHasNewPost(appId: $appId, userId: $userId, action: $action) {
      appId
      userId
      action
    }
  }
`
