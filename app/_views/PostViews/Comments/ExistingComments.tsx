import { range } from 'es-toolkit'
import { CardLoader } from 'kits/loaders/CardLoader'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { usePostCommentPublishedSubscription, usePostComments } from '~/graphql/hooks/posts/postsHooksIndex'
import { Comment } from './Comment'
import { CommentRightsProvider } from './CommentRights'
import { LoadPreviousComments } from './LoadPreviousComments'

/** As many as fill a window: what stands below the comments begins where it will stay, or out of sight. */
const MAX_PLACES = 6

interface ExistingCommentsProps {
  postId: number
  /** How many the post has, as far as is known. */
  expected: number
}

/** The comments that have been loaded, the oldest first; those of others come as they are published. */
export function ExistingComments({ postId, expected }: ExistingCommentsProps) {
  usePostCommentPublishedSubscription({ postId })
  const { comments, hasMore, loading, error, refetch } = usePostComments(({ data, loading, error, refetch }) => ({
    ...data,
    ...{ loading, error, refetch },
  }))
  if (loading) return range(Math.min(expected, MAX_PLACES)).map((place) => <CardLoader key={place} />)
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
