/*
 * Asks for confirmation, then archives a post or restores it, depending on the flag it was drawn
 * with. The confirmed action goes through `toggleOnce`, which sends the change, has the lists read
 * again and tells the outcome. It calls `leaveArchived` only if the path is still the one from
 * which the toggle began, and that may lead on to the list.
 */
import { useCloseEnclosingModal } from 'kits/editor/modals/modalIndex'
import { useHistory } from 'kits/router/AppRouter'
import { asksBefore } from 'kits/router/LeaveGate'
import { useCallback } from 'react'
import { useRefetchPostLists } from '~/_components/Post/useRefetchPostLists'
import { plainPath } from '~/_helpers/location/plainPath'
import { Translate } from '~/_translate/Translate'
import { useArchivePost, useUnArchivePost } from '~/graphql/hooks/posts/postsHooksIndex'
import { answered } from '~/graphql/polyfill/useChange'
import { pathOfList } from '../pathOfList'
import type { PostAction } from './PostAction'
import { useConfirmation } from './useConfirmation'
import { useToggleOnce } from './useToggleOnce'

export function useToggleArchivePost({ post }: PostAction) {
  const { id: postId, archived } = post
  const { archivePost } = useArchivePost({ postId })
  const { unArchivePost } = useUnArchivePost({ postId })
  const refetchPostLists = useRefetchPostLists()
  const history = useHistory()
  const isInModal = !!useCloseEnclosingModal()
  const toggleOnce = useToggleOnce({ post })
  const confirm = useConfirmation()

  const openArchivePostModal = useCallback(() => {
    const leaveArchived = (isArchived: boolean) => {
      // Read from `history` when the change is done, not when the dialog was opened. The slash in
      // front of the id matters below: for post 5 a path ending in `/15` doesn't match.
      const { location } = history
      // the page beneath a dialog is about something else
      if (!isArchived || isInModal || !plainPath(location.pathname).endsWith(`/${postId}`)) return
      // Only the path changes, so the list keeps the query of the present address.
      const list = { ...location, pathname: pathOfList(location.pathname) }
      if (!asksBefore(list)) history.push(list.pathname + list.search) // else words below the post would go
    }
    const toggle = () =>
      toggleOnce({
        flag: 'archived',
        // Both this choice and the target in `toggleOnce` come from the same `post`, so the
        // request and the expected flag agree.
        send: () => (archived ? answered(unArchivePost()) : answered(archivePost())),
        readLists: refetchPostLists,
        told: { on: 'post_has_been_archived', off: 'post_has_been_unarchived' },
        onDoneHere: leaveArchived,
      })
    confirm({
      title: <Translate id={archived ? 'restore_post' : 'post_archive'} />,
      message: `Please confirm that you want to ${archived ? 'restore' : 'archive'} this post.`,
      action: toggle,
    })
  }, [postId, archived, archivePost, unArchivePost, toggleOnce, refetchPostLists, history, isInModal, confirm])
  return { openArchivePostModal }
}
