/*
 * Sets `subscribed` of a post to true at once, while the mutation is on its way.
 */
import { SUBSCRIBE_TO_POST } from '~/graphql/gql/src/posts/mutation/subscribeToPost'
import { turn } from './changePost'
import { useOptimisticPostMutation } from './useOptimisticPostMutation'

/**
 * Made once outside the hook, so its identity stays the same.
 */
const change = turn('subscribed', true)

export function useSubscribeToPost({ postId }: { postId: number }) {
  const [subscribeToPost, { loading, error }] = useOptimisticPostMutation(SUBSCRIBE_TO_POST, postId, change)
  return { subscribeToPost, loading, error }
}
