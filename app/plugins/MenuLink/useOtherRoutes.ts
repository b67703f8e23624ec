import { useMemo } from 'react'
import { useAllPlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { usePluginSettings } from '~/plugins/PluginSettings/PluginSettingsContext'

/** The routes of the tenant's other menu links, also of those that are off. */
export function useOtherRoutes() {
  const { pluginId } = usePluginSettings()!
  const { menuLinkPlugins } = useAllPlugins().data
  return useMemo(
    () =>
      menuLinkPlugins
        .filter(({ id }) => id !== pluginId)
        // links of the earlier plugin system have no options
        .flatMap(({ options, typeSpecificProps }): string[] => (options ?? typeSpecificProps)?.routeAlias || []),
    [menuLinkPlugins, pluginId],
  )
}
