/*
 * Pairs a post's views, which skip the cache, with its unreads, which may show from the cache
 * first.
 */
import { pairViewsAndUnreads } from './pairViewsAndUnreads'
import { usePostUnreads } from './usePostUnreads'
import { usePostViews } from './usePostViews'

export const usePostViewsAndUnreads = ({ id }: { id: number }) =>
  pairViewsAndUnreads(usePostViews({ postId: id }, 'network-only'), usePostUnreads({ postId: id }, 'cache-and-network'))
