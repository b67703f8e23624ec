import type { Store } from 'kits/react-tools/createStore'
import { useEffect } from 'react'
import { keepUnsavedWork } from '~/_helpers/unsavedWork'
import { fitsLastWords } from '~/graphql/hooks/posts/mutations/PostInput'
import { lacksDraft } from './draftStates'
import type { PostContextState } from './PostContextState'
import { ModeTypes } from './types'
import { useAddOnDraftCloseConfirmModal } from './useAddOnDraftCloseConfirmModal'

/** Sees to it that no word of a post that is being written is lost, however its screen or the page goes. */
export function useLeaving(post: Pick<Store<PostContextState>, 'get'>) {
  const { addOnDraftCloseConfirmModal } = useAddOnDraftCloseConfirmModal(post)
  useEffect(() => {
    const { mode, drafts } = post.get()
    if (mode !== ModeTypes.add) return
    addOnDraftCloseConfirmModal()

    const sendLastWords = () => void drafts.flush({ keepalive: true })
    /**
     * Phones may leave a page without `beforeunload`, and elsewhere members type on until the next page comes. But a new
     * post that was sent then isn't sent again: the browser delivers it though the page hears of a failure, and there
     * would be two drafts.
     */
    let hasSentLastWords = false
    const handlePageHide = () => {
      if (!hasSentLastWords || post.get().saved) sendLastWords()
    }
    const handleBeforeUnload = (event: BeforeUnloadEvent) => {
      hasSentLastWords = true
      const { savingDraft: wasSaving, errorSaving } = post.get()
      sendLastWords()
      const { savingDraft, hasPendingUploads, getSentContent } = post.get()
      // A save that was under way already could reach the server after the last one.
      const mayGetLost = savingDraft && (wasSaving || !!errorSaving || !fitsLastWords(getSentContent()))
      const hasNoDraft = !savingDraft && lacksDraft(post.get())
      if (!drafts.isStopped && (mayGetLost || hasNoDraft || hasPendingUploads || drafts.isBusy)) event.preventDefault()
    }
    const tryAgain = () => {
      if (post.get().errorSaving) void drafts.flush()
    }
    window.addEventListener('beforeunload', handleBeforeUnload)
    window.addEventListener('pagehide', handlePageHide)
    document.addEventListener('pause', sendLastWords) // the phone shell goes to the background
    window.addEventListener('online', tryAgain)
    const endUnsavedWork = keepUnsavedWork(() => drafts.flush())
    return () => {
      window.removeEventListener('beforeunload', handleBeforeUnload)
      window.removeEventListener('pagehide', handlePageHide)
      document.removeEventListener('pause', sendLastWords)
      window.removeEventListener('online', tryAgain)
      // The fields below go after this one, and report their last words then.
      queueMicrotask(() => drafts.flush().finally(endUnsavedWork))
    }
  }, [post, addOnDraftCloseConfirmModal])
}
