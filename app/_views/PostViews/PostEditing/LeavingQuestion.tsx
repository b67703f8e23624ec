import { usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { editOf, packPost } from '~/_components/Post/PostContext/unsentPost'
import { UnsavedWorkGuard } from '~/navigation/RouteLeavingGuard'
import { usePathBack } from '../usePathBack'

/** Asks before changes of the post around are left. */
export function LeavingQuestion() {
  const post = usePostContextStore()
  const path = usePathBack(post.get().saved!.id)
  const isUnpublished = () => {
    void post.get().drafts.flush() // the fields report what they still hold back
    const { isPostEdited, hasPendingUploads } = post.get()
    return isPostEdited || hasPendingUploads
  }
  const pack = () => (isUnpublished() ? packPost(post.get(), editOf(post.get().saved!.id), path) : undefined)
  return <UnsavedWorkGuard when={isUnpublished} pack={pack} returnsUnasked />
}
