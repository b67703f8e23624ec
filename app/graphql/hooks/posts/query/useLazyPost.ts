import { useCallback } from 'react'
import { GET_POST } from '~/graphql/gql/src/posts/query/getPost'
import { useLazyQuery } from '~/graphql/polyfill/useLazyQuery'

/** Reads a post for a caller that must know what it is before showing it. */
export function useLazyPost() {
  const [run, { loading, error }] = useLazyQuery(GET_POST, { fetchPolicy: 'cache-first' })
  const getPost = useCallback(({ postId }: { postId: number }) => run({ variables: { postId } }), [run])
  return { getPost, loading, error }
}
