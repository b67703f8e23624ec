/*
 * Reads the likes of a comment, cached ones first while the server is asked anew; without an
 * answer the list is empty.
 */
import { useQuery } from '@apollo/client/react'
import { GET_COMMENT_LIKES } from '~/graphql/gql/src/posts/query/getCommentLikes'

export const useCommentLikes = ({ id }: { id: number }) => {
  const { loading, error, data } = useQuery(GET_COMMENT_LIKES, {
    variables: { commentId: id },
    fetchPolicy: 'cache-and-network',
  })
  return { loading, error, data: data?.getCommentLikes ?? [] }
}
