import { lazyPart } from 'kits/loaders/lazyPart'
import { useEffect } from 'react'
import { untranslated, useTranslatedPost } from '~/_components/Post/TranslatedPost/TranslatedPostContext'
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
  const isOffered = !!plugin
  const translated = useTranslatedPost()
  useEffect(() => {
    if (!isOffered) translated.set(untranslated) // nothing would lead back to the original
  }, [isOffered, translated])
  const chosen = plugin?.typeSpecificProps?.selectedLanguages
  return plugin && <PostLanguageTranslatorContent languages={chosen?.length ? chosen : undefined} />
}
