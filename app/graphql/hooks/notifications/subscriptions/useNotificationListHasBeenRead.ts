import { NOTIFICATION_LIST_HAS_BEEN_READ } from '~/graphql/gql/src/notifications/subscription/notificationListHasBeenRead'
import { NotificationUpdateCountAction } from '~/types/schemaEnumerations'
import { useInboxFlag } from './useInboxFlag'

export const useNotificationListHasBeenRead = () => ({
  notificationListHasBeenRead: useInboxFlag(
    NOTIFICATION_LIST_HAS_BEEN_READ,
    'notificationListHasBeenRead',
    NotificationUpdateCountAction.read_inbox_notification,
  ),
})
