/*
 * Asks for the views and the unreads of one comment side by side, and hands both results to
 * `pairViewsAndUnreads`.
 */
import { pairViewsAndUnreads } from './pairViewsAndUnreads'
import { useCommentUnreads } from './useCommentUnreads'
import { useCommentViews } from './useCommentViews'

export const useCommentViewsAndUnreads = ({ id }: { id: number }) =>
  pairViewsAndUnreads(
    useCommentViews({ commentId: id }, 'cache-and-network'),
    useCommentUnreads({ commentId: id }, 'cache-and-network'),
  )
