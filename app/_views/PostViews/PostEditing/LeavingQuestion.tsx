import { usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { UnsavedWorkGuard } from '~/navigation/RouteLeavingGuard'

/** Asks before changes of the post around are left. */
export function LeavingQuestion() {
  const post = usePostContextStore()
  const isUnpublished = () => {
    void post.get().drafts.flush() // the fields report what they still hold back
    const { isPostEdited, hasPendingUploads } = post.get()
    return isPostEdited || hasPendingUploads
  }
  return <UnsavedWorkGuard when={isUnpublished} />
}
