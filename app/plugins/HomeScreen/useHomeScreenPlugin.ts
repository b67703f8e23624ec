import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { isWithinItself } from './isWithinItself'

/** Whether an outside page stands beside the home feed. */
export function useHomeScreenPlugin() {
  const { isPluginActive, loading, data } = usePlugins({ type: PluginType.HomeScreen })
  return { isHomeScreenActive: isPluginActive && !isWithinItself(), loading, data }
}
