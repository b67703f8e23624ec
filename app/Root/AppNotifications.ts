/*
 * Starts the push notifications from a component that draws nothing.
 */
import { useInitializePushNotifications } from '~/_helpers/useInitializePushNotifications'

export function AppNotifications() {
  useInitializePushNotifications()
  return null
}
