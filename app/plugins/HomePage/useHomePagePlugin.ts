import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'

/** Whether the tenant has composed a home page of its own. */
export function useHomePagePlugin() {
  const { isPluginActive, loading, data } = usePlugins({ type: PluginType.HomePage })
  return { isHomePageActive: isPluginActive, loading, data }
}
