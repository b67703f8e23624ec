/*
 * Runs the feature mutation for one post, which changes only after the server's answer.
 */
import { FEATURE_POST } from '~/graphql/gql/src/posts/mutation/featurePost'
import { usePostMutation } from './usePostMutation'

export function useFeaturePost({ postId }: { postId: number }) {
  const [featurePost, { loading, error }] = usePostMutation(FEATURE_POST, postId)
  return { featurePost, loading, error }
}
