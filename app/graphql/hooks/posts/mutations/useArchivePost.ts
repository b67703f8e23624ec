import { useMutation } from '@apollo/client/react'
import { ARCHIVE_POST } from '~/graphql/gql/src/posts/mutation/archivePost'

export function useArchivePost({ postId }: { postId: number }) {
  const [archivePost, { loading, error }] = useMutation(ARCHIVE_POST, { variables: { postId } })
  return { archivePost, loading, error }
}
