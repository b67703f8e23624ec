import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import type { GetPostUnreadsQuery } from '~/graphql/gql/generated'
import { GET_POST_UNREADS } from '~/graphql/gql/src/posts/query/getPostUnreads'

const notAnswered: Partial<NonNullable<GetPostUnreadsQuery['getPostUnreads']>> = {}

export const usePostUnreads = ({ postId }: { postId: number }, fetchPolicy?: WatchQueryFetchPolicy) => {
  const { loading, error, data } = useQuery(GET_POST_UNREADS, { variables: { postId }, fetchPolicy })
  return { loading, error, data: data?.getPostUnreads ?? notAnswered }
}
