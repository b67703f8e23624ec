/*
 * Flips whether a post takes comments: prohibitComments, as last rendered, picks both the mutation
 * and the wording of the toast that confirms it. What is thrown inside run is left to its failure
 * toast.
 */
import { useAction, useSnackbar } from 'kits/toasts/toastIndex'
import { useCallback } from 'react'
import { useDisableComments, useEnableComments } from '~/graphql/hooks/posts/postsHooksIndex'
import type { PostAction } from './PostAction'

export function useEnableCommentsToggle({ post: { id: postId, prohibitComments } }: PostAction) {
  const { enableComments } = useEnableComments({ postId })
  const { disableComments } = useDisableComments({ postId })
  const { enqueueSnackbar } = useSnackbar()
  const { run } = useAction({ failure: 'toast' })

  const toggleEnableComments = useCallback(
    () =>
      run(async () => {
        // With prohibitComments true this enables and the toast says 'Post comments enabled';
        // false or missing disables.
        const { data } = await (prohibitComments ? enableComments() : disableComments())
        // a refusal has had its own toast
        if (data) enqueueSnackbar(`Post comments ${prohibitComments ? 'enabled' : 'disabled'}`)
      }),
    [run, prohibitComments, enableComments, disableComments, enqueueSnackbar],
  )
  return { toggleEnableComments }
}
