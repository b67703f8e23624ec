/*
 * Takes back the like of a post at once, before the server has answered.
 */
import { UNLIKE_POST } from '~/graphql/gql/src/posts/mutation/unlikePost'
import type { PostChange } from './changePost'
import { useOptimisticPostMutation } from './useOptimisticPostMutation'

/**
 * A post that isn't liked yields no change, and the total stops at 0.
 */
const change: PostChange = ({ likedByMe, totalLikes }) =>
  likedByMe ? { likedByMe: false, totalLikes: Math.max(0, (totalLikes ?? 0) - 1) } : {}

export function useUnlikePost({ id }: { id: number }) {
  const [unlikePost, { loading, error }] = useOptimisticPostMutation(UNLIKE_POST, id, change)
  return { unlikePost, loading, error }
}
