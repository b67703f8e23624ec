import { useSubscription } from '@apollo/client/react'
import { omit } from 'es-toolkit/object'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { POST_COMMENT_PUBLISHED } from '~/graphql/gql/src/posts/subscription/postCommentPublished'
import { usePostCommentsStore } from '~/graphql/hooks/posts/query/postComments/GlobalCommentsDataContext'

/** Brings what others write into the thread around as soon as it is published. */
export function usePostCommentPublishedSubscription({ postId }: { postId: number }) {
  const { vapp_id: appId } = useAppSettings()
  const comments = usePostCommentsStore()
  const { data, loading, error } = useSubscription(POST_COMMENT_PUBLISHED, {
    variables: { appId, postId },
    // Servers may push one record to all who listen: the like in it is that of whoever wrote it.
    fetchPolicy: 'no-cache',
    // React would see one of two that come together.
    onData({ data: { data } }) {
      const comment = data?.postCommentPublished
      if (comment) comments.get().addUpdateComment({ comment: omit(comment, ['likedByMe']) })
    },
  })
  return { data, loading, error }
}
