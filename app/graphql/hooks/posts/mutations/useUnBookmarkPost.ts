import { useMutation } from '@apollo/client/react'
import { UN_BOOKMARK_POST } from '~/graphql/gql/src/posts/mutation/unBookmarkPost'

export function useUnBookmarkPost({ postId }: { postId: number }) {
  const [unBookmarkPost, { loading, error }] = useMutation(UN_BOOKMARK_POST, { variables: { postId } })
  return { unBookmarkPost, loading, error }
}
