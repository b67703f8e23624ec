/*
 * Sets `subscribed` of a post to false at once, while the mutation is on its way.
 */
import { UNSUBSCRIBE_FROM_POST } from '~/graphql/gql/src/posts/mutation/unsubscribeFromPost'
import { turn } from './changePost'
import { useOptimisticPostMutation } from './useOptimisticPostMutation'

/**
 * Made once outside the hook, so its identity stays the same.
 */
const change = turn('subscribed', false)

export function useUnsubscribeFromPost({ postId }: { postId: number }) {
  const [unsubscribeFromPost, { loading, error }] = useOptimisticPostMutation(UNSUBSCRIBE_FROM_POST, postId, change)
  return { unsubscribeFromPost, loading, error }
}
