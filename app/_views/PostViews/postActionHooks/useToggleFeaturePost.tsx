import { useSnackbar } from 'kits/toasts/toastIndex'
import { useCallback } from 'react'
import { useRefetchPostLists } from '~/_components/Post/useRefetchPostLists'
import { Translate } from '~/_translate/Translate'
import { useFeaturePost, useUnFeaturePost } from '~/graphql/hooks/posts/postsHooksIndex'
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
      const answer = featured ? (await unFeaturePost()).data?.unFeaturePost : (await featurePost()).data?.featurePost
      refetchPostLists('featuredPosts')
      if (!answer) return { error: true }
      enqueueSnackbar(<Translate id={answer.featured ? 'post_has_been_featured' : 'post_has_been_unfeatured'} />)
      return undefined
    }
    confirm({
      title: <Translate id={featured ? 'post_unfeature' : 'post_feature'} />,
      message: <Translate id={featured ? 'unfeature_post_confirmation' : 'feature_post_confirmation'} />,
      action: toggle,
    })
  }, [featured, unFeaturePost, featurePost, enqueueSnackbar, refetchPostLists, confirm])
  return { openFeaturePostModal }
}
