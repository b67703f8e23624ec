/*
 * Reads the views of a comment under the fetch policy that its caller picks; a null answer comes
 * out as undefined, just as a missing one does.
 */
import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { GET_COMMENT_VIEWS } from '~/graphql/gql/src/posts/query/getCommentViews'

export const useCommentViews = ({ commentId }: { commentId: number }, fetchPolicy?: WatchQueryFetchPolicy) => {
  const { loading, error, data } = useQuery(GET_COMMENT_VIEWS, { variables: { commentId }, fetchPolicy })
  return { loading, error, data: data?.getCommentViews ?? undefined }
}
