import { ENABLE_COMMENTS } from '~/graphql/gql/src/posts/mutation/enableComments'
import type { PostDetails } from '~/graphql/hooks/posts/query/usePost'
import { useOptimisticPostMutation } from './useOptimisticPostMutation'

const answerFor = (post: PostDetails) => ({ enableComments: { ...post, prohibitComments: false } })

export function useEnableComments({ postId }: { postId: number }) {
  const [enableComments, { loading, error }] = useOptimisticPostMutation(ENABLE_COMMENTS, postId, answerFor)
  return { enableComments, loading, error }
}
