/*
 * Asks for confirmation, then features a post or ends that, depending on the flag it was drawn
 * with. The confirmed action is handed to `toggleOnce`, which compares the outcome with the
 * opposite of that flag and announces it.
 */
import { useCallback } from 'react'
import { useRefetchPostLists } from '~/_components/Post/useRefetchPostLists'
import { Translate } from '~/_translate/Translate'
import { useFeaturePost, useUnFeaturePost } from '~/graphql/hooks/posts/postsHooksIndex'
import { answered, readListIfGone } from '~/graphql/polyfill/useChange'
import type { PostAction } from './PostAction'
import { useConfirmation } from './useConfirmation'
import { useToggleOnce } from './useToggleOnce'

export function useToggleFeaturePost({ post }: PostAction) {
  const { id: postId, featured } = post
  const { featurePost } = useFeaturePost({ postId })
  const { unFeaturePost } = useUnFeaturePost({ postId })
  const refetchPostLists = useRefetchPostLists()
  const toggleOnce = useToggleOnce({ post })
  const confirm = useConfirmation()

  const openFeaturePostModal = useCallback(() => {
    // One reader for two takers: `readListIfGone` receives it along with the request, and
    // `toggleOnce` calls it once the change is done. Both therefore concern the list of featured
    // posts alone.
    const readLists = () => refetchPostLists('featuredPosts')
    const toggle = () =>
      toggleOnce({
        flag: 'featured',
        send: () => readListIfGone(featured ? answered(unFeaturePost()) : answered(featurePost()), readLists),
        readLists,
        told: { on: 'post_has_been_featured', off: 'post_has_been_unfeatured' },
      })
    confirm({
      title: <Translate id={featured ? 'post_unfeature' : 'post_feature'} />,
      message: <Translate id={featured ? 'unfeature_post_confirmation' : 'feature_post_confirmation'} />,
      action: toggle,
    })
  }, [toggleOnce, featured, unFeaturePost, featurePost, refetchPostLists, confirm])
  return { openFeaturePostModal }
}
