import { NetworkStatus, type WatchQueryFetchPolicy } from '@apollo/client'
import { useApolloClient, useQuery } from '@apollo/client/react'
import { isNetworkRequestSettled } from '@apollo/client/utilities'
import { useMemo } from 'react'
import type { GetPostQuery } from '~/graphql/gql/generated'
import { GET_POST } from '~/graphql/gql/src/posts/query/getPost'
import { readListedPost } from './readListedPost'
import { readWholePost } from './readWholePost'

export type PostDetails = NonNullable<GetPostQuery['getPost']>

/** Reads a post. Until it first comes, `data` is what a list told of it, marked as `cached`. */
export function usePost({ postId }: { postId: number }, fetchPolicy: WatchQueryFetchPolicy = 'cache-first') {
  const client = useApolloClient()
  const { data, error, networkStatus, refetch } = useQuery(GET_POST, {
    variables: { postId },
    fetchPolicy,
    skip: Number.isNaN(postId), // from the address of a post that is still to be written
  })
  const loading = networkStatus === NetworkStatus.loading || networkStatus === NetworkStatus.setVariables

  const post = useMemo(() => {
    if (data) return data.getPost
    if (Number.isNaN(postId)) return null
    // A failed read comes without data, though the post is still held.
    const held = readWholePost(client, postId)
    if (held) return held
    const listed = readListedPost(client, postId)
    return listed && { ...listed, cached: true as const }
  }, [client, postId, data])

  /** The server has answered that there is none. */
  const isMissing = !loading && !!data && !data.getPost
  /** Nothing is being asked, later reads included. */
  const isSettled = isNetworkRequestSettled(networkStatus)
  return { loading, error, data: post, isMissing, isSettled, refetch }
}
