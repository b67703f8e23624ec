import { useCloseEnclosingModal } from 'kits/editor/modals/modalIndex'
import { useHistory } from 'kits/router/AppRouter'
import { leaveUnasked } from 'kits/router/LeaveGate'
import { Toast, useSnackbar } from 'kits/toasts/toastIndex'
import { useEffect, useEffectEvent } from 'react'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { Translate } from '~/_translate/Translate'
import { routes } from '~/navigation/routes'
import { ClosedReason } from '../Comments/ClosedReason'
import { useCommentWriting, useGlobalCommentContext, useIsPostGone } from '../Comments/GlobalCommentContext'
import { pathOfList } from '../pathOfList'

/** The key of the toast that tells of them. */
const CHANGES = 'changes-of-gone-post'

/**
 * Takes the member away from the post around when it is there no more, and returns whether it does. What they are changing
 * in it, or writing below it, stays and can be copied until they end that. `isRoomGone`: with the room whose screen shows
 * it, which says so.
 */
export function useLeaveGonePost(isRoomGone: boolean) {
  const isEdited = usePostContextState(({ mode }) => mode === ModeTypes.edit)
  const writing = useCommentWriting()
  // By what the writing knows, which has had its fields hand over the last words first, and hears first of an own deletion.
  const isGone = useIsPostGone()
  const isDeleted = useGlobalCommentContext(({ access }) => access === 'deleted')
  const isKept = useGlobalCommentContext((state) => state.isKept)
  const isLeft = isGone && !isEdited && !isKept

  const { enqueueSnackbar, closeSnackbar } = useSnackbar()
  const history = useHistory()
  const closeViewer = useCloseEnclosingModal()
  const tell = useEffectEvent(() => {
    if (isRoomGone) return
    const message = isDeleted ? 'post_deleted' : 'err_removed'
    enqueueSnackbar(<Translate id={message} />, { key: message }) // once, though a dialog may show the post again
  })
  const leave = useEffectEvent(() => {
    if (writing.get().isKept) return // words of an earlier sign-in have just come back
    tell()
    if (closeViewer) return closeViewer()
    const { pathname, search } = history.location
    const list = isDeleted ? `${pathOfList(pathname)}${search}` : '/home'
    leaveUnasked(() => history.replace(isRoomGone ? routes.home : list))
  })
  const tellOfChanges = useEffectEvent(() => {
    const ofPost = (
      <Translate
        id="edited_post_deleted"
        defaultText="This post has been deleted. Your changes are still here: copy what you want to keep."
      />
    )
    enqueueSnackbar(isDeleted ? ofPost : <ClosedReason access="gone" />, {
      key: CHANGES,
      persist: true,
      isBelowHead: true,
      content: (id, text) => <Toast {...{ id, text }} />, // whoever has read it may close it
    })
  })
  const isEditGone = isGone && isEdited
  useEffect(() => {
    if (!isEditGone) return
    tellOfChanges()
    return () => closeSnackbar(CHANGES)
  }, [isEditGone, closeSnackbar])
  useEffect(() => {
    if (isLeft) leave()
    else if (isKept && !isEdited) tell() // beside the words stands what becomes of them
  }, [isLeft, isKept, isEdited])
  return isLeft
}
