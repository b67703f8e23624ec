import { useApolloClient, useSubscription } from '@apollo/client/react'
import { useLoadAnew } from 'kits/react-tools/useLoadAnew'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useCallback } from 'react'
import { MENU_UPDATES } from '~/graphql/gql/src/menu/subscription/menuUpdates'
import { announceMenuNews } from '~/graphql/hooks/menu/menuNews'
import { usePluginNews } from '~/graphql/hooks/plugins/subscriptions/usePluginNews'
import { readMeAgain } from '~/graphql/hooks/rooms/readAgain'
import { useUser } from '~/graphql/hooks/user/query/useUser'

interface MenuLoads {
  menu: () => Promise<unknown>
  plugins: () => Promise<unknown>
}

/**
 * Loads menu and plugins anew when the server says that they have changed, for as long as the element lives. With the menu
 * comes the member's own record: who is made an administrator gets new links, and their screens open by that record.
 */
export function useMenuNews({ menu, plugins }: MenuLoads) {
  const { vapp_id: appId } = useAppSettings()
  const { data: user } = useUser()
  const client = useApolloClient()
  const loadLinks = useLoadAnew(menu)
  const loadMember = useLoadAnew(() => readMeAgain(client))
  const loadPlugins = useLoadAnew(plugins)
  const loadMenu = useCallback(() => {
    loadLinks()
    loadMember()
  }, [loadLinks, loadMember])
  const loadAll = useCallback(() => {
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
  usePluginNews(loadAll, options)
}
