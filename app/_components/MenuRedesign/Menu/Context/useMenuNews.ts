import { useSubscription } from '@apollo/client/react'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useCallback, useEffect } from 'react'
import { onReconnect } from '~/graphql/client/websocket/transports'
import { MENU_UPDATES } from '~/graphql/gql/src/menu/subscription/menuUpdates'
import { PLUGIN_UPDATED } from '~/graphql/gql/src/plugins/subscription/pluginUpdated'
import { announceMenuNews } from '~/graphql/hooks/menu/menuNews'
import { useUser } from '~/graphql/hooks/user/query/useUser'
import { useLoadAnew } from './useLoadAnew'

interface MenuLoads {
  menu: () => Promise<unknown>
  plugins: () => Promise<unknown>
}

/** Loads menu and plugins anew when the server says that they have changed, for as long as the element lives. */
export function useMenuNews({ menu, plugins }: MenuLoads) {
  const { vapp_id: appId } = useAppSettings()
  const { data: user } = useUser()
  const loadMenu = useLoadAnew(menu)
  const loadPlugins = useLoadAnew(plugins)
  const loadBoth = useCallback(() => {
    loadMenu()
    loadPlugins()
  }, [loadMenu, loadPlugins])

  const onData = () => {
    loadMenu()
    announceMenuNews()
  }
  const options = {
    skip: !user,
    ignoreResults: true,
    onError: (error: unknown) => console.error('MenuContext registration error ', error),
  }
  useSubscription(MENU_UPDATES, { ...options, variables: { appId, userId: user?.id }, onData })
  // What concerns everybody is told to user 0.
  useSubscription(MENU_UPDATES, { ...options, variables: { appId, userId: 0 }, onData })
  // Members get a plugin without its options in it: that must not replace what an administrator's list holds.
  useSubscription(PLUGIN_UPDATED, { ...options, variables: { appId }, fetchPolicy: 'no-cache', onData: loadBoth })
  useEffect(() => onReconnect(loadBoth), [loadBoth])
}
