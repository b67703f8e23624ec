/*
 * Raises a flag when a new notification arrives for the member. It differs from its counterpart
 * for read notifications in the document and the action.
 */
import { NOTIFICATION_LIST_HAS_NEW_POST } from '~/graphql/gql/src/notifications/subscription/notificationListHasNewPost'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { useFlagSubscription } from '~/graphql/polyfill/useFlagSubscription'
import { NotificationUpdateCountAction } from '~/types/schemaEnumerations'

export function useNotificationListHasNewPost() {
  const { data: user } = useUser()
  // The variables depend on the user's id, so they are held back until the user is loaded.
  const { isRaised, reloads } = useFlagSubscription(
    NOTIFICATION_LIST_HAS_NEW_POST,
    user && { userId: user.id, action: NotificationUpdateCountAction.new_inbox_notification },
  )
  return { notificationListHasNewPost: isRaised, reloads }
}
