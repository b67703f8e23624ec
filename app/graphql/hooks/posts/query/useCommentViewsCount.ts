import { useCommentViews } from './useCommentViews'
import { usePostViews } from './usePostViews'
import { usePostViewsCount } from './usePostViewsCount'

/** Of a post with more views they are not gone through. */
const MOST_VIEWS = 100

interface CommentViewsOptions {
  commentId: number
  postId: number
  createdTimestamp: number
}

/** Who opened the post after a comment was written has seen the comment too. Empty where that can't be counted. */
export function useCommentViewsCount({ commentId, postId, createdTimestamp }: CommentViewsOptions) {
  const { data: total, ...count } = usePostViewsCount({ postId })
  const isCounted = total > 0 && total <= MOST_VIEWS
  const { data: ofPost, ...list } = usePostViews({ postId: isCounted ? postId : Number.NaN })
  const { data: own } = useCommentViews({ commentId }, 'cache-only')
  const countLater = (): number | '' => {
    if (total > MOST_VIEWS) return ''
    return ofPost.views?.filter(({ timestamp }) => (timestamp ?? 0) > createdTimestamp).length ?? 0
  }
  return {
    loading: count.loading || list.loading,
    error: count.error ?? list.error,
    data: own?.total ?? countLater(),
  }
}
