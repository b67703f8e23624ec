import { NOTIFICATION_LIST_HAS_NEW_POST } from '~/graphql/gql/src/notifications/subscription/notificationListHasNewPost'
import { NotificationUpdateCountAction } from '~/types/schemaEnumerations'
import { useInboxFlag } from './useInboxFlag'

export const useNotificationListHasNewPost = () => ({
  notificationListHasNewPost: useInboxFlag(
    NOTIFICATION_LIST_HAS_NEW_POST,
    'notificationListHasNewPost',
    NotificationUpdateCountAction.new_inbox_notification,
  ),
})
