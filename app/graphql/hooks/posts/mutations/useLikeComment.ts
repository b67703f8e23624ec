/*
 * Binds the shared comment toggle to the like mutation, with true as the state to reach.
 */
import { LIKE_COMMENT } from '~/graphql/gql/src/posts/mutation/likeComment'
import { useToggledCommentLike } from './useToggledCommentLike'

export function useLikeComment({ id }: { id: number }) {
  const [likeComment, { loading, error }] = useToggledCommentLike(LIKE_COMMENT, id, true)
  return { likeComment, loading, error }
}
