import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { GET_COMMENT_UNREADS } from '~/graphql/gql/src/posts/query/getCommentUnreads'

const notAnswered = { total: 0, unreads: [] }

export const useCommentUnreads = ({ commentId }: { commentId: number }, fetchPolicy?: WatchQueryFetchPolicy) => {
  const { loading, error, data } = useQuery(GET_COMMENT_UNREADS, { variables: { commentId }, fetchPolicy })
  return { loading, error, data: data?.getCommentUnreads ?? notAnswered }
}
