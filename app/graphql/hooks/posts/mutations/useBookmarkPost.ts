/*
 * Bookmarks one post through `usePostMutation`, and a refusal rejects for the caller to handle.
 */
import { BOOKMARK_POST } from '~/graphql/gql/src/posts/mutation/bookmarkPost'
import { usePostMutation } from './usePostMutation'

export function useBookmarkPost({ postId }: { postId: number }) {
  const [bookmarkPost, { loading, error }] = usePostMutation(BOOKMARK_POST, postId)
  return { bookmarkPost, loading, error }
}
