/*
 * Subscribes to the messages meant for this user in this app and passes each on to
 * `notifyBrowser`. It returns nothing, so one mounted component is enough.
 */
import { useSubscription } from '@apollo/client/react'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { NOTIFY_USER } from '~/graphql/gql/src/notifications/subscription/notifyUser'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { useNotifyBrowser } from '~/mobile/useNotifyBrowser'

/** Shows the news that the server sends while the member is signed in. */
export function useNotifyUserSubscription() {
  const { vapp_id: appId } = useAppSettings()
  const { data: user } = useUser()
  const { notifyBrowser } = useNotifyBrowser()
  useSubscription(NOTIFY_USER, {
    variables: { appId, userId: user?.id ?? 0 },
    skip: !user,
    onData({ data: { data: event } }) {
      // An event may come without content, which leaves nothing to show.
      if (!event?.notifyUser) return
      const { title, body, iconUrl, route } = event.notifyUser
      // Texts that are null become empty ones, while a missing icon becomes undefined.
      notifyBrowser({ title: title ?? '', body: body ?? '', iconUrl: iconUrl ?? undefined, route: route ?? '' })
    },
  })
}
