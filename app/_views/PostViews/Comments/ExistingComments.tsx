import { usePostCommentPublishedSubscription, usePostComments } from '~/graphql/hooks/posts/postsHooksIndex'
import { Comment } from './Comment'
import { LoadPreviousComments } from './LoadPreviousComments'

/** The comments that have been loaded, the oldest first; those of others come as they are published. */
export function ExistingComments({ postId }: { postId: number }) {
  usePostCommentPublishedSubscription({ postId })
  const { comments, hasMore } = usePostComments(({ data }) => data)
  return (
    <>
      {hasMore && <LoadPreviousComments commentId={0} />}
      {comments.map((comment) => (
        <Comment key={comment.id} comment={comment} />
      ))}
    </>
  )
}
