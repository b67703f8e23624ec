import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useEffect, useRef } from 'react'
import { useOpenPostModal } from '~/_components/Modals/useOpenPostModal'
import { useOpenUserProfileModal } from '~/_components/Modals/useOpenUserProfileModal'
import { PhraseError } from '~/_translate/PhraseError'
import { useLazyPost } from '~/graphql/hooks/posts/postsHooksIndex'
import { useVFrame } from './useVFrame'
import { VFrameAction } from './VFrameAction'

/** Shows the post that a framed page names. A profile's post shows the profile. */
export function useVFrameOpenModalPost() {
  const { getPost } = useLazyPost()
  const { openPostModal } = useOpenPostModal()
  const { openUserProfileModal } = useOpenUserProfileModal()
  const { enqueueError } = useErrorSnackbar()
  // Only the latest wish counts, and none once the member has signed out.
  const wish = useRef<object>(undefined)
  useEffect(
    () => () => {
      wish.current = undefined
    },
    [],
  )

  async function openPost(postId: number) {
    const own = {}
    wish.current = own
    try {
      const { getPost: post } = await getPost({ postId })
      if (wish.current !== own || !post) return
      if (post.form?.type === 'profile' && post.user) openUserProfileModal({ userId: post.user.id })
      else if (post.deleted) enqueueError(new PhraseError('post_is_deleted', 'Post has been deleted'))
      else openPostModal({ postId: post.id })
    } catch (error) {
      if (wish.current === own) enqueueError(error)
    }
  }
  useVFrame(VFrameAction.openModalPost, ({ e }) => {
    const postId = Number.parseInt(`${e.data.value}`, 10)
    if (postId) void openPost(postId)
  })
}
