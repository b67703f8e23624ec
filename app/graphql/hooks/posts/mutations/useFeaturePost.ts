import { useMutation } from '@apollo/client/react'
import { FEATURE_POST } from '~/graphql/gql/src/posts/mutation/featurePost'

export function useFeaturePost({ postId }: { postId: number }) {
  const [featurePost, { loading, error }] = useMutation(FEATURE_POST, { variables: { postId } })
  return { featurePost, loading, error }
}
