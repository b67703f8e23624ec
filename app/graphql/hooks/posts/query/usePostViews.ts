/*
 * Reads who has viewed a post, and gives an empty object while there is no answer; a `postId` of
 * `NaN` sends nothing.
 */
import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import type { GetPostViewsQuery } from '~/graphql/gql/generated'
import { GET_POST_VIEWS } from '~/graphql/gql/src/posts/query/getPostViews'

/**
 * One object for all renders, so `data` keeps its identity while nothing has come.
 */
const notAnswered: Partial<NonNullable<GetPostViewsQuery['getPostViews']>> = {}

export const usePostViews = ({ postId }: { postId: number }, fetchPolicy?: WatchQueryFetchPolicy) => {
  const { loading, error, data } = useQuery(GET_POST_VIEWS, {
    variables: { postId },
    fetchPolicy,
    skip: Number.isNaN(postId),
  })
  return { loading, error, data: data?.getPostViews ?? notAnswered }
}
