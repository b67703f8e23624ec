/*
 * Runs the mutation that removes a post's bookmark, which shows only after the server's answer.
 */
import { UN_BOOKMARK_POST } from '~/graphql/gql/src/posts/mutation/unBookmarkPost'
import { usePostMutation } from './usePostMutation'

export function useUnBookmarkPost({ postId }: { postId: number }) {
  const [unBookmarkPost, { loading, error }] = usePostMutation(UN_BOOKMARK_POST, postId)
  return { unBookmarkPost, loading, error }
}
