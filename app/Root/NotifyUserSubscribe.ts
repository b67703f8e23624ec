/*
 * Runs the subscription hook while it is mounted, and draws nothing.
 */
import { useNotifyUserSubscription } from '~/graphql/hooks/notifications/subscriptions/useNotifyUserSubscription'

export function NotifyUserSubscribe() {
  useNotifyUserSubscription()
  return null
}
