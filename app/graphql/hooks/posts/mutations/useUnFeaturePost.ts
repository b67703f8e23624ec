/*
 * Runs the mutation that ends a post's featuring, which shows only after the server's answer.
 */
import { UN_FEATURE_POST } from '~/graphql/gql/src/posts/mutation/unFeaturePost'
import { usePostMutation } from './usePostMutation'

export function useUnFeaturePost({ postId }: { postId: number }) {
  const [unFeaturePost, { loading, error }] = usePostMutation(UN_FEATURE_POST, postId)
  return { unFeaturePost, loading, error }
}
