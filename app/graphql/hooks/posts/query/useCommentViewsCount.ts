import { useCommentViews } from './useCommentViews'
import { usePostViews } from './usePostViews'

/** A post with more views doesn't tell them all. */
const MOST_VIEWS = 100

interface CommentViewsOptions {
  commentId: number
  postId: number
  createdTimestamp: number
}

/** Who opened the post after a comment was written has seen the comment too. Empty where that can't be counted. */
export function useCommentViewsCount({ commentId, postId, createdTimestamp }: CommentViewsOptions) {
  const { loading, error, data: ofPost } = usePostViews({ postId })
  const { data: own } = useCommentViews({ commentId }, 'cache-only')
  const countLater = (): number | '' => {
    if ((ofPost.total ?? 0) > MOST_VIEWS) return ''
    return ofPost.views?.filter(({ timestamp }) => (timestamp ?? 0) > createdTimestamp).length ?? 0
  }
  return { loading, error, data: own?.total ?? countLater() }
}
