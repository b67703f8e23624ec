/*
 * Sets or removes a bookmark at once, without a confirmation. `run` surrounds the whole change and
 * is told to show a failure as a toast, while `toggleOnce` sends the request and announces
 * success.
 */
import { useAction } from 'kits/toasts/toastIndex'
import { useCallback } from 'react'
import { useRefetchPostLists } from '~/_components/Post/useRefetchPostLists'
import { useBookmarkPost, useUnBookmarkPost } from '~/graphql/hooks/posts/postsHooksIndex'
import { answered } from '~/graphql/polyfill/useChange'
import type { PostAction } from './PostAction'
import { useToggleOnce } from './useToggleOnce'

export function useToggleBookmark({ post }: PostAction) {
  const { id: postId, bookmarked } = post
  const { bookmarkPost } = useBookmarkPost({ postId })
  const { unBookmarkPost } = useUnBookmarkPost({ postId })
  const refetchPostLists = useRefetchPostLists()
  const toggleOnce = useToggleOnce({ post })
  const { run } = useAction({ failure: 'toast' })

  const toggleBookmark = useCallback(
    () =>
      run(() =>
        toggleOnce({
          flag: 'bookmarked',
          // The flag as drawn picks the opposite request: a bookmarked post sends the removal.
          send: () => (bookmarked ? answered(unBookmarkPost()) : answered(bookmarkPost())),
          // Names the one list that depends on this flag, whereas archiving has `refetchPostLists`
          // called without a name.
          readLists: () => refetchPostLists('bookmarks'),
          told: { on: 'post_bookmarked', off: 'post_bookmark_removed' },
        }),
      ),
    [run, toggleOnce, bookmarked, unBookmarkPost, bookmarkPost, refetchPostLists],
  )
  return { toggleBookmark }
}
