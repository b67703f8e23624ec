/*
 * Raises a flag when the member's notifications are reported as read, and passes on `reloads` from
 * `useFlagSubscription` under the same name.
 */
import { NOTIFICATION_LIST_HAS_BEEN_READ } from '~/graphql/gql/src/notifications/subscription/notificationListHasBeenRead'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { useFlagSubscription } from '~/graphql/polyfill/useFlagSubscription'
import { NotificationUpdateCountAction } from '~/types/schemaEnumerations'

export function useNotificationListHasBeenRead() {
  const { data: user } = useUser()
  // Until the user is loaded there is no id to subscribe with, so `user` itself, still empty, is
  // passed instead of variables.
  const { isRaised, reloads } = useFlagSubscription(
    NOTIFICATION_LIST_HAS_BEEN_READ,
    user && { userId: user.id, action: NotificationUpdateCountAction.read_inbox_notification },
  )
  return { notificationListHasBeenRead: isRaised, reloads }
}
