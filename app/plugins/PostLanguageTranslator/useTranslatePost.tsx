import { useFailureToast, useSnackbar } from 'kits/toasts/toastIndex'
import { useRef, useState } from 'react'
import { usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { readTranslation } from '~/_components/Post/TranslatedPost/readTranslation'
import { useTranslatedPost } from '~/_components/Post/TranslatedPost/TranslatedPostContext'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import { usePostTranslation } from '~/graphql/hooks/posts/query/usePostTranslation'

/** More than any conversation has. */
const limit = 1000
const key = 'translating'
const notTranslated = new PhraseError('translate_plugin_error_message', 'The post could not be translated.')

/** Has the open post translated. Of several choices the last one counts. */
export function useTranslatePost() {
  const post = usePostContextStore()
  const translated = useTranslatedPost()
  const { getTranslation } = usePostTranslation('no-cache')
  const { enqueueSnackbar, closeSnackbar } = useSnackbar()
  const { tellFailure, takeBackFailure } = useFailureToast('not-translated')
  const [language, setLanguage] = useState('')
  /** In which the post is shown. */
  const shown = useRef('')
  const choices = useRef(0)

  async function translateTo(languageTo: string) {
    const original = post.get().saved!
    const choice = ++choices.current
    const isLast = () => choice === choices.current
    setLanguage(languageTo)
    takeBackFailure()
    enqueueSnackbar(<Translate id="translate_plugin_loading_message" />, { key, persist: true })
    try {
      const answer = await getTranslation({ postId: original.id, languageTo, limit })
      if (!answer?.post) throw notTranslated
      if (!isLast()) return
      translated.set(readTranslation(answer, original))
      shown.current = languageTo
    } catch {
      if (!isLast()) return
      setLanguage(shown.current)
      tellFailure(notTranslated)
    } finally {
      if (isLast()) closeSnackbar(key)
    }
  }
  return { language, translateTo }
}
