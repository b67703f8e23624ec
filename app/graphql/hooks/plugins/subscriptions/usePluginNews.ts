import { useSubscription } from '@apollo/client/react'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useEffect } from 'react'
import { onReconnect } from '~/graphql/client/websocket/transports'
import { PLUGIN_UPDATED } from '~/graphql/gql/src/plugins/subscription/pluginUpdated'

/** Has plugins read again when an administrator has changed one, and after an outage: no news came meanwhile. */
export function usePluginNews(read: () => void, options?: { skip: boolean; onError: (error: unknown) => void }) {
  const { vapp_id: appId } = useAppSettings()
  useSubscription(PLUGIN_UPDATED, {
    ...options,
    variables: { appId },
    ignoreResults: true,
    // Members get a plugin without its options in it: that must not replace what an administrator's list holds.
    fetchPolicy: 'no-cache',
    onData: read,
  })
  useEffect(() => onReconnect(read), [read])
}
