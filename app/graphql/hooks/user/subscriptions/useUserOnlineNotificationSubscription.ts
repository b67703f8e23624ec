/*
 * Subscribes to the presence events of one member within the current app and returns Apollo's
 * result unchanged, with `data`, `loading` and `error`.
 */
import { useSubscription } from '@apollo/client/react'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { USER_ONLINE_NOTIFICATION } from '~/graphql/gql/src/users/subscription/userOnlineNotification'

/** How the presence of one member changes. */
export function useUserOnlineNotificationSubscription({ userId }: { userId: number }) {
  const { vapp_id: appId } = useAppSettings()
  return useSubscription(USER_ONLINE_NOTIFICATION, { variables: { userId, appId } })
}
