import type { WatchQueryFetchPolicy } from '@apollo/client'
import { usePostViews } from './usePostViews'

export function usePostViewsCount({ postId }: { postId: number }, fetchPolicy?: WatchQueryFetchPolicy) {
  const { loading, error, data } = usePostViews({ postId }, fetchPolicy)
  return { loading, error, data: data.total ?? 0 }
}
