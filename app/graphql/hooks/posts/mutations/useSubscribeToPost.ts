import { SUBSCRIBE_TO_POST } from '~/graphql/gql/src/posts/mutation/subscribeToPost'
import type { PostDetails } from '~/graphql/hooks/posts/query/usePost'
import { useOptimisticPostMutation } from './useOptimisticPostMutation'

const answerFor = (post: PostDetails) => ({ subscribeToPost: { ...post, subscribed: true } })

export function useSubscribeToPost({ postId }: { postId: number }) {
  const [subscribeToPost, { loading, error }] = useOptimisticPostMutation(SUBSCRIBE_TO_POST, postId, answerFor)
  return { subscribeToPost, loading, error }
}
