import { useCallback, useEffect } from 'react'
import { usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { useTranslate } from '~/_translate/useTranslate'
import { RouteLeavingGuard } from '~/navigation/RouteLeavingGuard'

/** Asks before changes of the post around are left, be it for another screen or with the page. */
export function LeavingQuestion() {
  const message = useTranslate({ id: 'unsaved_changes_label' })
  const post = usePostContextStore()
  const isUnpublished = useCallback(() => {
    void post.get().drafts.flush() // the fields report what they still hold back
    const { isPostEdited, hasPendingUploads } = post.get()
    return isPostEdited || hasPendingUploads
  }, [post])
  useEffect(() => {
    const askIfUnpublished = (event: BeforeUnloadEvent) => {
      if (isUnpublished()) event.preventDefault()
    }
    window.addEventListener('beforeunload', askIfUnpublished)
    return () => window.removeEventListener('beforeunload', askIfUnpublished)
  }, [isUnpublished])
  return <RouteLeavingGuard when={isUnpublished} message={message} />
}
