import { useRouteParams } from 'kits/router/Switch'
import { useEffect } from 'react'
import { useSearchParams } from 'react-router'
import { NoItemsInList } from '~/_components/NoItemsInList/NoItemsInList'
import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { getReturnAddress } from './getReturnAddress'

/** Leads on a member whom a plugin's own sign-in has sent back. */
export default function PluginLoginRedirect() {
  const { pluginId } = useRouteParams()
  const [query] = useSearchParams()
  const { data: plugins } = usePlugins({ type: PluginType.MenuLink })
  const plugin = plugins.find(({ id }) => `${id}` === pluginId)
  const address = getReturnAddress(query.get('redirect_url'), plugin)
  useEffect(() => {
    if (address) window.location.assign(address)
  }, [address])
  return !address && <NoItemsInList labelId="plugin_invalid_route" defaultText="This link leads nowhere" />
}
