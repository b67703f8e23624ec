import { DISABLE_COMMENTS } from '~/graphql/gql/src/posts/mutation/disableComments'
import type { PostDetails } from '~/graphql/hooks/posts/query/usePost'
import { useOptimisticPostMutation } from './useOptimisticPostMutation'

const answerFor = (post: PostDetails) => ({ disableComments: { ...post, prohibitComments: true } })

export function useDisableComments({ postId }: { postId: number }) {
  const [disableComments, { loading, error }] = useOptimisticPostMutation(DISABLE_COMMENTS, postId, answerFor)
  return { disableComments, loading, error }
}
