import { type ApolloCache, gql, type TypedDocumentNode } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { union } from 'es-toolkit/array'

const query: TypedDocumentNode<{ deletedPosts: readonly number[] }> = gql`
  query DeletedPosts {
    deletedPosts
  }
`
const none: readonly number[] = []

/** Whoever shows the post learns so. */
export function noteDeletedPost(cache: ApolloCache, id: number) {
  cache.modify({ id: cache.identify({ __typename: 'Post', id }), fields: { deleted: () => true } })
  cache.updateQuery({ query }, (held) => ({ deletedPosts: union(held?.deletedPosts ?? none, [id]) }))
}

/** The posts that were deleted here, or while they were open: a search may still find them for a while. */
export const useDeletedPosts = () => useQuery(query, { fetchPolicy: 'cache-only' }).data?.deletedPosts ?? none
