import { useEffect } from 'react'
import { usePostContextState, usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import type { PostContextState } from '~/_components/Post/PostContext/PostContextState'
import { useTranslate } from '~/_translate/useTranslate'
import { RouteLeavingGuard } from '~/navigation/RouteLeavingGuard'

const isUnpublished = ({ isPostEdited, hasPendingUploads }: PostContextState) => isPostEdited || hasPendingUploads

/** Asks before changes of the post around are left, be it for another screen or with the page. */
export function LeavingQuestion() {
  const message = useTranslate({ id: 'unsaved_changes_label' })
  const post = usePostContextStore()
  useEffect(() => {
    const askIfUnpublished = (event: BeforeUnloadEvent) => {
      void post.get().drafts.flush() // the fields report what they still hold back
      if (isUnpublished(post.get())) event.preventDefault()
    }
    window.addEventListener('beforeunload', askIfUnpublished)
    return () => window.removeEventListener('beforeunload', askIfUnpublished)
  }, [post])
  return <RouteLeavingGuard when={usePostContextState(isUnpublished)} message={message} />
}
