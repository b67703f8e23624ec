import { lazyPart } from 'kits/loaders/lazyPart'
import { PluginType } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { useTargetedPlugin } from '~/plugins/PostTargeting/useTargetedPlugin'

const SpecializedExtraAcknowledgeContent = lazyPart(() => import('./SpecializedExtraAcknowledgeContent'), null, {
  isOptional: true,
})

/** Lets members confirm that they have read a post, where the tenant has a plugin for that. */
export const SpecializedExtraAcknowledge = () =>
  useTargetedPlugin(PluginType.SpecializedExtraAcknowledge) && <SpecializedExtraAcknowledgeContent />
