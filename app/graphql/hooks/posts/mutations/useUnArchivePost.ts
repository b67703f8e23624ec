import { useMutation } from '@apollo/client/react'
import { UN_ARCHIVE_POST } from '~/graphql/gql/src/posts/mutation/unArchivePost'

export function useUnArchivePost({ postId }: { postId: number }) {
  const [unArchivePost, { loading, error }] = useMutation(UN_ARCHIVE_POST, { variables: { postId } })
  return { unArchivePost, loading, error }
}
