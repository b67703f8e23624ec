import { gql, type TypedDocumentNode, type WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import type { GetPostUnreadsQuery, GetPostUnreadsQueryVariables } from '~/graphql/gql/generated'
import { GET_POST_UNREADS } from '~/graphql/gql/src/posts/query/getPostUnreads'

const notAnswered: Partial<NonNullable<GetPostUnreadsQuery['getPostUnreads']>> = {}

/** As one value: it may list thousands (`wholeAnswerLink`). */
const WHOLE_UNREADS: TypedDocumentNode<GetPostUnreadsQuery, GetPostUnreadsQueryVariables> =
  gql`query GetPostUnreads($postId: Int!) { getPostUnreads(postId: $postId) }`
const context = { fullQuery: GET_POST_UNREADS }

export const usePostUnreads = ({ postId }: { postId: number }, fetchPolicy?: WatchQueryFetchPolicy) => {
  const { loading, error, data } = useQuery(WHOLE_UNREADS, { variables: { postId }, fetchPolicy, context })
  return { loading, error, data: data?.getPostUnreads ?? notAnswered }
}
