import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'

/** Whether members may report posts, comments and one another. */
export function useUGCReportingPlugin() {
  const { isPluginActive } = usePlugins({ type: PluginType.UGCReporting })
  return { isPluginActive }
}
