import { gql, type TypedDocumentNode, type WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import type { GetCommentUnreadsQuery, GetCommentUnreadsQueryVariables } from '~/graphql/gql/generated'
import { GET_COMMENT_UNREADS } from '~/graphql/gql/src/posts/query/getCommentUnreads'

const notAnswered = { total: 0, unreads: [] }

/** As one value: it may list thousands (`wholeAnswerLink`). */
const WHOLE_UNREADS: TypedDocumentNode<GetCommentUnreadsQuery, GetCommentUnreadsQueryVariables> =
  gql`query GetCommentUnreads($commentId: Int!) { getCommentUnreads(commentId: $commentId) }`
const context = { fullQuery: GET_COMMENT_UNREADS }

export const useCommentUnreads = ({ commentId }: { commentId: number }, fetchPolicy?: WatchQueryFetchPolicy) => {
  const { loading, error, data } = useQuery(WHOLE_UNREADS, { variables: { commentId }, fetchPolicy, context })
  return { loading, error, data: data?.getCommentUnreads ?? notAnswered }
}
