import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { GET_POST_VIEWS_COUNT } from '~/graphql/gql/src/posts/query/getPostViewsCount'

/** Asks for the number alone: thousands may have read the post. */
export function usePostViewsCount({ postId }: { postId: number }, fetchPolicy?: WatchQueryFetchPolicy) {
  const { loading, error, data } = useQuery(GET_POST_VIEWS_COUNT, { variables: { postId }, fetchPolicy })
  return { loading, error, data: data?.getPostViews?.total ?? 0 }
}
