import { lazyPart } from 'kits/loaders/lazyPart'
import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'

const AlternateSearchLinkContent = lazyPart(() => import('./AlternateSearchLinkContent'), null, { isOptional: true })

/** Searches elsewhere for the same, where the tenant has set up such a place. */
export function AlternateSearchLink() {
  const { data: plugins, isPluginActive } = usePlugins({ type: PluginType.AlternateSearchLink })
  return isPluginActive && <AlternateSearchLinkContent plugins={plugins} />
}
