import { CardLoader } from 'kits/loaders/CardLoader'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { usePostCommentPublishedSubscription, usePostComments } from '~/graphql/hooks/posts/postsHooksIndex'
import { Comment } from './Comment'
import { CommentRightsProvider } from './CommentRights'
import { LoadPreviousComments } from './LoadPreviousComments'

/** The comments that have been loaded, the oldest first; those of others come as they are published. */
export function ExistingComments({ postId, isAwaited }: { postId: number; isAwaited: boolean }) {
  usePostCommentPublishedSubscription({ postId })
  const { comments, hasMore, loading, error, refetch } = usePostComments(({ data, loading, error, refetch }) => ({
    ...data,
    ...{ loading, error, refetch },
  }))
  if (loading) return isAwaited && <CardLoader />
  return (
    <CommentRightsProvider>
      {hasMore && <LoadPreviousComments commentId={0} />}
      {comments.map((comment) => (
        <Comment key={comment.id} comment={comment} />
      ))}
      {!!error && !comments.length && <ReadFailure error={error} onRetry={refetch} />}
    </CommentRightsProvider>
  )
}
