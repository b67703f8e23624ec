import { useSubscription } from '@apollo/client/react'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { POST_COMMENT_PUBLISHED } from '~/graphql/gql/src/posts/subscription/postCommentPublished'
import { usePostCommentsStore } from '~/graphql/hooks/posts/query/postComments/GlobalCommentsDataContext'

/** Brings what others write into the thread around as soon as it is published. */
export function usePostCommentPublishedSubscription({ postId }: { postId: number }) {
  const { vapp_id: appId } = useAppSettings()
  const comments = usePostCommentsStore()
  const { data, loading, error } = useSubscription(POST_COMMENT_PUBLISHED, {
    variables: { appId, postId },
    // React would see one of two that come together.
    onData({ data: { data } }) {
      if (data?.postCommentPublished) comments.get().addUpdateComment({ comment: data.postCommentPublished })
    },
  })
  return { data, loading, error }
}
