import { lazyPart } from 'kits/loaders/lazyPart'
import { styled } from 'kits/settings-theme/themeIndex'
import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'

/** As high as the link. */
const Gap = styled('div')({ height: '1.5rem' })
const AlternateSearchLinkContent = lazyPart(() => import('./AlternateSearchLinkContent'), <Gap />, { isOptional: true })

/** Searches elsewhere for the same, where the tenant has set up such a place. */
export function AlternateSearchLink() {
  const { data: plugins, isPluginActive } = usePlugins({ type: PluginType.AlternateSearchLink })
  return isPluginActive && <AlternateSearchLinkContent plugins={plugins} />
}
