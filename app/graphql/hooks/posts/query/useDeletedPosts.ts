import { gql, type TypedDocumentNode } from '@apollo/client'
import { useQuery } from '@apollo/client/react'

const DELETED_POSTS: TypedDocumentNode<{ deletedPosts: number[] }, { ids: readonly number[] }> = gql`
  query DeletedPosts($ids: [Int!]!) {
    deletedPosts(ids: $ids)
  }
`
const none: number[] = []

/** Which of the posts are deleted as far as this client knows. It asks the cache alone, at once for hundreds of them. */
export function useDeletedPosts(ids: readonly number[]) {
  const { data } = useQuery(DELETED_POSTS, { variables: { ids }, fetchPolicy: 'cache-only' })
  return data?.deletedPosts ?? none
}
