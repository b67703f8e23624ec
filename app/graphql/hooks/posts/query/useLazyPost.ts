import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useCallback, useMemo } from 'react'
import { secondTry } from '~/graphql/client/secondTryLink'
import { GET_POST } from '~/graphql/gql/src/posts/query/getPost'
import { useLazyQuery } from '~/graphql/polyfill/useLazyQuery'
import { readListedPost } from './readListedPost'

/** Reads a post for a caller that must know what it is before showing it. Until it comes, `data` is what lists told. */
export function useLazyPost(fetchPolicy: WatchQueryFetchPolicy = 'cache-first') {
  const client = useApolloClient()
  const [run, { called, loading, error, data, variables }] = useLazyQuery(GET_POST, { fetchPolicy })
  const getPost = useCallback(
    ({ postId }: { postId: number }) => run({ variables: { postId }, context: secondTry }),
    [run],
  )

  const postId = called ? variables?.postId : undefined
  const post = useMemo(() => {
    if (!loading && !error) return data?.getPost
    return postId === undefined ? null : readListedPost(client, postId)
  }, [client, postId, data, loading, error])

  return { getPost, loading, error, data: post }
}
