import { useAction, useSnackbar } from 'kits/toasts/toastIndex'
import { useCallback } from 'react'
import { useRefetchPostLists } from '~/_components/Post/useRefetchPostLists'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import { useBookmarkPost, useUnBookmarkPost } from '~/graphql/hooks/posts/postsHooksIndex'
import type { PostAction } from './PostAction'

export function useToggleBookmark({ post: { id: postId, bookmarked } }: PostAction) {
  const { bookmarkPost } = useBookmarkPost({ postId })
  const { unBookmarkPost } = useUnBookmarkPost({ postId })
  const { enqueueSnackbar } = useSnackbar()
  const refetchPostLists = useRefetchPostLists()
  const { run } = useAction({ failure: 'toast' })

  const toggleBookmark = useCallback(
    () =>
      run(async () => {
        const answer = bookmarked
          ? (await unBookmarkPost()).data?.unBookmarkPost
          : (await bookmarkPost()).data?.bookmarkPost
        if (!answer) throw new PhraseError('bookmark_not_changed', 'The bookmark could not be changed.')
        enqueueSnackbar(<Translate id={answer.bookmarked ? 'post_bookmarked' : 'post_bookmark_removed'} />)
        refetchPostLists('bookmarks')
      }),
    [run, bookmarked, unBookmarkPost, bookmarkPost, enqueueSnackbar, refetchPostLists],
  )
  return { toggleBookmark }
}
