import { useSubscription } from '@apollo/client/react'
import { useSettings } from 'kits/settings-theme/settingsIndex'
import { useEffect } from 'react'
import { clearCacheStorage } from '~/_helpers/clearCacheStorage'
import { onReconnect } from '~/graphql/client/websocket/transports'
import { APP_SETTINGS_CHANGED } from '~/graphql/gql/src/settings/subscription/appSettingsChanged'

const REFETCH_DELAY = 100

/** Loads the settings again whenever the server says that they have changed. */
export const useAppSettingsChangedSubscription = () => {
  const { settings, refetch } = useSettings()
  const { data } = useSubscription(APP_SETTINGS_CHANGED, {
    variables: { appId: settings.app.vapp_id },
    onData: ({ data: { data: event } }) => {
      if (!event?.appSettingsChanged) return
      clearCacheStorage()
      setTimeout(refetch, REFETCH_DELAY)
    },
  })
  // Nobody heard of a change while the news were away; it may even say where they come from now.
  useEffect(() => onReconnect(refetch), [refetch])
  return { data }
}
