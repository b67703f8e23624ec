import { gql } from '~/graphql/gql/gql'

export const NOTIFICATION_LIST_HAS_BEEN_READ = gql<'NotificationListHasBeenRead'>`
  subscription NotificationListHasBeenRead($appId: Int!, $userId: Int!, $action: NotificationUpdateCountAction) {
    notificationListHasBeenRead(appId: $appId, userId: $userId, action: $action) {
      appId
      userId
      action
    }
  }
`
