import { useSnackbar } from 'kits/toasts/toastIndex'
import { useCallback } from 'react'
import { useRefetchPostLists } from '~/_components/Post/useRefetchPostLists'
import { Translate } from '~/_translate/Translate'
import { useFeaturePost, useUnFeaturePost } from '~/graphql/hooks/posts/postsHooksIndex'
import { answered, readListIfGone } from '~/graphql/polyfill/useChange'
import type { PostAction } from './PostAction'
import { useConfirmation } from './useConfirmation'

export function useToggleFeaturePost({ post: { id: postId, featured } }: PostAction) {
  const { featurePost } = useFeaturePost({ postId })
  const { unFeaturePost } = useUnFeaturePost({ postId })
  const { enqueueSnackbar } = useSnackbar()
  const refetchPostLists = useRefetchPostLists()
  const confirm = useConfirmation()

  const openFeaturePostModal = useCallback(() => {
    const toggle = async () => {
      const readLists = () => refetchPostLists('featuredPosts')
      const change = featured ? answered(unFeaturePost()) : answered(featurePost())
      const answer = await readListIfGone(change, readLists)
      readLists()
      enqueueSnackbar(<Translate id={answer.featured ? 'post_has_been_featured' : 'post_has_been_unfeatured'} />)
    }
    confirm({
      title: <Translate id={featured ? 'post_unfeature' : 'post_feature'} />,
      message: <Translate id={featured ? 'unfeature_post_confirmation' : 'feature_post_confirmation'} />,
      action: toggle,
    })
  }, [featured, unFeaturePost, featurePost, enqueueSnackbar, refetchPostLists, confirm])
  return { openFeaturePostModal }
}
