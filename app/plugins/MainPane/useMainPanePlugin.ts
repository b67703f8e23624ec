import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'

/** Whether an outside page stands in place of the home screen. */
export function useMainPanePlugin() {
  const { isPluginActive, loading, data } = usePlugins({ type: PluginType.MainPane })
  return { isMainPainActive: isPluginActive, loading, data }
}
