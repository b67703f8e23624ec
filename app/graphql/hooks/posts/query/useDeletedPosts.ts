import { type ApolloCache, gql, type TypedDocumentNode } from '@apollo/client'
import { useQuery } from '@apollo/client/react'

const query: TypedDocumentNode<{ deletedPosts: readonly number[] }> = gql`
  query DeletedPosts {
    deletedPosts
  }
`
const none: readonly number[] = []

export const noteDeletedPost = (cache: ApolloCache, id: number) =>
  cache.updateQuery({ query }, (held) => ({ deletedPosts: [...(held?.deletedPosts ?? none), id] }))

/** The posts that this client has deleted: a search may still find them for a while. */
export const useDeletedPosts = () => useQuery(query, { fetchPolicy: 'cache-only' }).data?.deletedPosts ?? none
