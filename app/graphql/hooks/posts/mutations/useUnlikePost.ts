import { UNLIKE_POST } from '~/graphql/gql/src/posts/mutation/unlikePost'
import type { PostDetails } from '~/graphql/hooks/posts/query/usePost'
import { useOptimisticPostMutation } from './useOptimisticPostMutation'

const answerFor = ({ __typename, id, totalLikes }: PostDetails) => ({
  unlikePost: { __typename, id, likedByMe: false, totalLikes: Math.max(0, (totalLikes ?? 0) - 1) },
})

export function useUnlikePost({ id }: { id: number }) {
  const [unlikePost, { loading, error }] = useOptimisticPostMutation(UNLIKE_POST, id, answerFor)
  return { unlikePost, loading, error }
}
