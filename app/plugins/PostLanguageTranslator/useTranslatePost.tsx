import { useStore } from 'kits/react-tools/useStore'
import { useFailureToast, useSnackbar } from 'kits/toasts/toastIndex'
import { useEffect, useId, useRef, useState } from 'react'
import { usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { readTranslation } from '~/_components/Post/TranslatedPost/readTranslation'
import { untranslated, useTranslatedPost } from '~/_components/Post/TranslatedPost/TranslatedPostContext'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import { usePostTranslation } from '~/graphql/hooks/posts/query/usePostTranslation'

/** More than any conversation has. */
const limit = 1000

/** Has the open post translated, or with an empty code shown as it was written. Of several choices the last one counts. */
export function useTranslatePost() {
  const post = usePostContextStore()
  const translated = useTranslatedPost()
  const shown = useStore(translated, ({ language }) => language)
  /** Until its translation has come. */
  const [awaited, setAwaited] = useState<string>()
  const { getTranslation } = usePostTranslation()
  const { enqueueSnackbar, closeSnackbar } = useSnackbar()
  const { tellFailure, takeBackFailure } = useFailureToast('not-translated')
  const key = useId()
  const choices = useRef(0)
  const stopWaiting = () => {
    choices.current++
    setAwaited(undefined)
    closeSnackbar(key)
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever leaves the post is told no more of it
  useEffect(() => stopWaiting, [])

  async function translateTo(language: string) {
    stopWaiting()
    takeBackFailure()
    if (!language) return translated.set(untranslated)
    setAwaited(language)
    enqueueSnackbar(<Translate id="translate_plugin_loading_message" />, { key, persist: true })
    const choice = choices.current
    const original = post.get().saved!
    const answer = await getTranslation({ postId: original.id, languageTo: language, limit }).catch(() => null)
    if (choice !== choices.current) return
    stopWaiting()
    if (answer?.post) translated.set({ language, ...readTranslation(answer, original) })
    else tellFailure(new PhraseError('translate_plugin_error_message', 'The post could not be translated.'))
  }
  return { language: awaited ?? shown, translateTo }
}
