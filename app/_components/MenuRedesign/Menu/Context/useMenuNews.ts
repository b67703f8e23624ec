import { useSubscription } from '@apollo/client/react'
import { useLoadAnew } from 'kits/react-tools/useLoadAnew'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useCallback } from 'react'
import { MENU_UPDATES } from '~/graphql/gql/src/menu/subscription/menuUpdates'
import { announceMenuNews } from '~/graphql/hooks/menu/menuNews'
import { usePluginNews } from '~/graphql/hooks/plugins/subscriptions/usePluginNews'
import { useUser } from '~/graphql/hooks/user/query/useUser'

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
  usePluginNews(loadBoth, options)
}
