/*
 * Likes a post at once, before the server has answered.
 */
import { LIKE_POST } from '~/graphql/gql/src/posts/mutation/likePost'
import type { PostChange } from './changePost'
import { useOptimisticPostMutation } from './useOptimisticPostMutation'

/**
 * A post that is liked already yields no change, so its total can't rise twice.
 */
const change: PostChange = ({ likedByMe, totalLikes }) =>
  likedByMe ? {} : { likedByMe: true, totalLikes: (totalLikes ?? 0) + 1 }

export function useLikePost({ id }: { id: number }) {
  const [likePost, { loading, error }] = useOptimisticPostMutation(LIKE_POST, id, change)
  return { likePost, loading, error }
}
