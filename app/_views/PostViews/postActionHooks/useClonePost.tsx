/*
 * Sends the clone mutation for a post, reads the new post out of its answer and opens it prefilled
 * in the form for adding posts. The sequence goes through run, which is set to show a failure as a
 * toast, while a progress toast stays up until the sequence ends.
 */
import { useAction, useSnackbar } from 'kits/toasts/toastIndex'
import { useCallback } from 'react'
import type { PreFilledPost } from '~/_components/Post/PostContext/types'
import { PostType } from '~/_components/Post/PostType'
import { useOpenAddPost } from '~/_components/Post/useOpenAddPost'
import { Translate } from '~/_translate/Translate'
import { useClonePost as useCopy } from '~/graphql/hooks/posts/mutations/useClonePost'
import { useReadAnsweredPost } from '~/graphql/hooks/posts/query/useReadAnsweredPost'
import { answered } from '~/graphql/polyfill/useChange'
import type { PostAction } from './PostAction'

const key = 'showBackdrop-clonePost'

/** The copy is a draft, which the member finds open beside the post. */
export function useClonePost({ post: { id: postId } }: PostAction) {
  const { clonePost: copy } = useCopy({ postId })
  const readAnsweredPost = useReadAnsweredPost()
  const { enqueueSnackbar, closeSnackbar } = useSnackbar()
  const { run } = useAction({ failure: 'toast' })
  const openAddPost = useOpenAddPost()

  const clonePost = useCallback(
    () =>
      run(async () => {
        enqueueSnackbar(<Translate id="cloning_post" />, { key, persist: true })
        try {
          // The clone's own isPrivate picks the form: true opens it as Private, false or missing
          // as Regular.
          const preFilledPost = readAnsweredPost(await answered(copy())) as PreFilledPost
          openAddPost({ type: preFilledPost.isPrivate ? PostType.Private : PostType.Regular, preFilledPost })
        } finally {
          // Also reached when copying or reading throws; the toast is persistent and would
          // otherwise stay up beside the failure.
          closeSnackbar(key)
        }
      }),
    [run, copy, readAnsweredPost, enqueueSnackbar, closeSnackbar, openAddPost],
  )
  return { clonePost }
}
