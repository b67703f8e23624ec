import { UNSUBSCRIBE_FROM_POST } from '~/graphql/gql/src/posts/mutation/unsubscribeFromPost'
import type { PostDetails } from '~/graphql/hooks/posts/query/usePost'
import { useOptimisticPostMutation } from './useOptimisticPostMutation'

const answerFor = (post: PostDetails) => ({ unsubscribeFromPost: { ...post, subscribed: false } })

export function useUnsubscribeFromPost({ postId }: { postId: number }) {
  const [unsubscribeFromPost, { loading, error }] = useOptimisticPostMutation(UNSUBSCRIBE_FROM_POST, postId, answerFor)
  return { unsubscribeFromPost, loading, error }
}
