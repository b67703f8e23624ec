import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { isWithinItself } from '~/plugins/HomeScreen/isWithinItself'

/** Whether an outside page stands in place of the home screen. */
export function useMainPanePlugin() {
  const { isPluginActive, loading, data } = usePlugins({ type: PluginType.MainPane })
  return { isMainPainActive: isPluginActive && !isWithinItself(), loading, data }
}
