import { useIsGone } from 'kits/react-tools/useIsGone'
import { useHistory } from 'kits/router/AppRouter'
import { useSnackbar } from 'kits/toasts/toastIndex'
import { useCallback } from 'react'
import { generatePath } from 'react-router'
import { useDrawerContext } from '~/navigation/DrawerContext'
import { routes } from '~/navigation/routes'
import { notPublishedToast } from './NotPublished'
import type { PostContextState } from './PostContext/PostContextState'
import { EventEditMode, type SavedPost } from './PostContext/types'
import { SERIES_PROCESSING } from './seriesProcessing'
import { useRefetchPostLists } from './useRefetchPostLists'

/** Where a post stands that is no draft any more, and the lists that it has come to. */
function placeOf({ id, room, isPrivate, scheduledDraft }: SavedPost): [path: string, ...lists: string[]] {
  const postId = `${id}`
  if (scheduledDraft) return [generatePath(routes.scheduledPost, { postId }), 'scheduledPostDrafts']
  if (isPrivate) return [generatePath(routes.privatePost, { postId }), 'privatePosts']
  return [generatePath(routes.roomPost, { roomId: `${room?.id}`, postId }), 'home', `rooms-${room?.id}`]
}

/**
 * Closes the drawer over the post that was written there, now that it is out or scheduled, and leads to it. It stays open if
 * chapters of its films can't be saved, which the member is told.
 */
export function useShowReleased() {
  const history = useHistory()
  const closeRightDrawer = useDrawerContext()?.closeRightDrawer
  const refetchPostLists = useRefetchPostLists()
  const { enqueueSnackbar, closeSnackbar } = useSnackbar()
  const isGone = useIsGone()
  return useCallback(
    async (released: SavedPost, { eventEditMode, unsavedChapters, saveChapters }: PostContextState) => {
      // an answer that got lost may turn up while they are changed
      if (unsavedChapters.length && (!(await saveChapters()) || isGone.current)) return
      const [path, ...lists] = placeOf(released)
      closeSnackbar(notPublishedToast.key)
      closeRightDrawer?.()
      refetchPostLists('drafts', ...lists)
      history.push(path)
      if (!released.scheduledDraft && eventEditMode === EventEditMode.all) enqueueSnackbar(SERIES_PROCESSING)
    },
    [history, closeRightDrawer, refetchPostLists, enqueueSnackbar, closeSnackbar, isGone],
  )
}
