import { useMutation } from '@apollo/client/react'
import { BOOKMARK_POST } from '~/graphql/gql/src/posts/mutation/bookmarkPost'

export function useBookmarkPost({ postId }: { postId: number }) {
  const [bookmarkPost, { loading, error }] = useMutation(BOOKMARK_POST, { variables: { postId } })
  return { bookmarkPost, loading, error }
}
