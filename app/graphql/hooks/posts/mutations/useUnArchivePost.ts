/*
 * Runs the mutation that takes a post out of the archive, shown only once answered.
 */
import { UN_ARCHIVE_POST } from '~/graphql/gql/src/posts/mutation/unArchivePost'
import { usePostMutation } from './usePostMutation'

export function useUnArchivePost({ postId }: { postId: number }) {
  const [unArchivePost, { loading, error }] = usePostMutation(UN_ARCHIVE_POST, postId)
  return { unArchivePost, loading, error }
}
