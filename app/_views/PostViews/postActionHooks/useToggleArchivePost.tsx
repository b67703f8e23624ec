import { useCloseEnclosingModal } from 'kits/editor/modals/modalIndex'
import { useHistory } from 'kits/router/AppRouter'
import { useSnackbar } from 'kits/toasts/toastIndex'
import { useCallback } from 'react'
import { useRefetchPostLists } from '~/_components/Post/useRefetchPostLists'
import { plainPath } from '~/_helpers/location/plainPath'
import { Translate } from '~/_translate/Translate'
import { useArchivePost, useUnArchivePost } from '~/graphql/hooks/posts/postsHooksIndex'
import { answered } from '~/graphql/polyfill/useChange'
import { pathOfList } from '../pathOfList'
import type { PostAction } from './PostAction'
import { useConfirmation } from './useConfirmation'

export function useToggleArchivePost({ post: { id: postId, archived } }: PostAction) {
  const { archivePost } = useArchivePost({ postId })
  const { unArchivePost } = useUnArchivePost({ postId })
  const { enqueueSnackbar } = useSnackbar()
  const refetchPostLists = useRefetchPostLists()
  const history = useHistory()
  const isInModal = !!useCloseEnclosingModal()
  const confirm = useConfirmation()

  const openArchivePostModal = useCallback(() => {
    const toggle = async () => {
      const answer = archived ? await answered(unArchivePost()) : await answered(archivePost())
      enqueueSnackbar(<Translate id={answer.archived ? 'post_has_been_archived' : 'post_has_been_unarchived'} />)
      refetchPostLists()
      const { pathname, search } = history.location
      // the page beneath a dialog is about something else
      if (answer.archived && !isInModal && plainPath(pathname).endsWith(`/${postId}`))
        history.push(`${pathOfList(pathname)}${search}`)
    }
    confirm({
      title: <Translate id={archived ? 'restore_post' : 'post_archive'} />,
      message: `Please confirm that you want to ${archived ? 'restore' : 'archive'} this post.`,
      action: toggle,
    })
  }, [postId, archived, archivePost, unArchivePost, enqueueSnackbar, refetchPostLists, history, isInModal, confirm])
  return { openArchivePostModal }
}
