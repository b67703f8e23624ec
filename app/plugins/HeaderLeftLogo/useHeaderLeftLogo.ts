import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'

/** Whether the tenant's logo, or one of its own, stands in the header; the first record's options count. */
export function useHeaderLeftLogo() {
  const { isPluginActive, loading, data } = usePlugins({ type: PluginType.HeaderLeftLogo })
  return { isHeaderLeftLogoActive: isPluginActive, loading, data }
}
