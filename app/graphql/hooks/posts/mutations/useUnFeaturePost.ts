import { useMutation } from '@apollo/client/react'
import { UN_FEATURE_POST } from '~/graphql/gql/src/posts/mutation/unFeaturePost'

export function useUnFeaturePost({ postId }: { postId: number }) {
  const [unFeaturePost, { loading, error }] = useMutation(UN_FEATURE_POST, { variables: { postId } })
  return { unFeaturePost, loading, error }
}
