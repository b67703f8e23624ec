import type { ApolloClient } from '@apollo/client'
import { GET_POST } from '~/graphql/gql/src/posts/query/getPost'

/** The post as the cache holds it, changes included that the server has not confirmed yet; null before its first read. */
export const readWholePost = ({ cache }: ApolloClient, postId: number) =>
  cache.readQuery({ query: GET_POST, variables: { postId }, optimistic: true })?.getPost ?? null
