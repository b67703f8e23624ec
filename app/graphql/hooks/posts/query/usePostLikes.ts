/*
 * Reads the likes of a post, cached ones first while the server is asked anew; without an answer
 * the list is empty.
 */
import { useQuery } from '@apollo/client/react'
import { GET_POST_LIKES } from '~/graphql/gql/src/posts/query/getPostLikes'

export const usePostLikes = ({ id }: { id: number }) => {
  const { loading, error, data } = useQuery(GET_POST_LIKES, {
    variables: { postId: id },
    fetchPolicy: 'cache-and-network',
  })
  return { loading, error, data: data?.getPostLikes ?? [] }
}
