/*
 * Archives one post through `usePostMutation`; the post changes once the server has answered.
 */
import { ARCHIVE_POST } from '~/graphql/gql/src/posts/mutation/archivePost'
import { usePostMutation } from './usePostMutation'

export function useArchivePost({ postId }: { postId: number }) {
  const [archivePost, { loading, error }] = usePostMutation(ARCHIVE_POST, postId)
  return { archivePost, loading, error }
}
