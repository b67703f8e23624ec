import { lazyPart } from 'kits/loaders/lazyPart'
import { PluginType } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { useTargetedPlugin } from '~/plugins/PostTargeting/useTargetedPlugin'

const PostLanguageTranslatorContent = lazyPart(
  () => import('./PostLanguageTranslatorContent'),
  <div style={{ height: '2.5rem' }} />, // as high as the picker
  { isOptional: true },
)

/** Shows a post in another language where the tenant has a plugin for that. */
export function PostLanguageTranslator() {
  const plugin = useTargetedPlugin(PluginType.PostLanguageTranslator)
  const chosen = plugin?.typeSpecificProps?.selectedLanguages
  return plugin && <PostLanguageTranslatorContent languages={chosen?.length ? chosen : undefined} />
}
