import { LIKE_POST } from '~/graphql/gql/src/posts/mutation/likePost'
import type { PostDetails } from '~/graphql/hooks/posts/query/usePost'
import { useOptimisticPostMutation } from './useOptimisticPostMutation'

const answerFor = ({ __typename, id, totalLikes }: PostDetails) => ({
  likePost: { __typename, id, likedByMe: true, totalLikes: (totalLikes ?? 0) + 1 },
})

export function useLikePost({ id }: { id: number }) {
  const [likePost, { loading, error }] = useOptimisticPostMutation(LIKE_POST, id, answerFor)
  return { likePost, loading, error }
}
