/*
 * Binds the shared comment toggle to the unlike mutation, with false as the state to reach.
 */
import { UNLIKE_COMMENT } from '~/graphql/gql/src/posts/mutation/unlikeComment'
import { useToggledCommentLike } from './useToggledCommentLike'

export function useUnlikeComment({ id }: { id: number }) {
  const [unlikeComment, { loading, error }] = useToggledCommentLike(UNLIKE_COMMENT, id, false)
  return { unlikeComment, loading, error }
}
