/*
 * Has the guard ask when the member leaves a post with unpublished changes or pending uploads, and
 * packs that work so it can be taken up again. Both callbacks read the store when the guard calls
 * them, so they needn't wait for a render to know the latest text.
 */
import { formatDisplayText } from 'kits/content/formatDisplayText'
import { usePostContextStore } from '~/_components/Post/PostContext/PostContext'
import { editOf, packFiles, packPost } from '~/_components/Post/PostContext/unsentPost'
import { useTranslate } from '~/_translate/useTranslate'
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
  const untitled = useTranslate({ id: 'post' })
  const pack = () => {
    // Missing files alone are reason enough to pack, though `when` doesn't ask because of them.
    // `isUnpublished` comes first, as it also flushes the drafts before the post is packed.
    if (!isUnpublished() && !post.get().missingFiles.length) return undefined
    const { id, content } = post.get().saved!
    const heading = formatDisplayText(content?.title) || untitled
    return [{ ...packPost(post.get(), editOf(id), path), heading }, ...packFiles(post.get(), editOf(id))]
  }
  return <UnsavedWorkGuard when={isUnpublished} pack={pack} returnsUnasked />
}
