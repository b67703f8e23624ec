import { useCloseEnclosingModal } from 'kits/editor/modals/modalIndex'
import { useHistory } from 'kits/router/AppRouter'
import { leaveUnasked } from 'kits/router/LeaveGate'
import { Toast, useSnackbar } from 'kits/toasts/toastIndex'
import { useEffect, useEffectEvent } from 'react'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { Translate } from '~/_translate/Translate'
import { pathOfList } from '../pathOfList'

export interface GonePost {
  isDeleted: boolean
  isRefused: boolean
}

/**
 * Takes the member away from the post around when it is there no more, and returns whether it does. While it is edited, its
 * changes can be copied.
 */
export function useLeaveGonePost({ isDeleted, isRefused }: GonePost) {
  const isEdited = usePostContextState(({ mode }) => mode === ModeTypes.edit)
  const isLeft = !isEdited && (isDeleted || isRefused)
  const { enqueueSnackbar } = useSnackbar()
  const history = useHistory()
  const closeViewer = useCloseEnclosingModal()
  const leave = useEffectEvent(() => {
    const message = isDeleted ? 'post_deleted' : 'err_removed'
    enqueueSnackbar(<Translate id={message} />, { key: message }) // once, though a dialog may show the post again
    if (closeViewer) return closeViewer()
    const { pathname, search } = history.location
    leaveUnasked(() => history.replace(isDeleted ? `${pathOfList(pathname)}${search}` : '/home'))
  })
  const tellOfChanges = useEffectEvent(() => {
    const message = (
      <Translate
        id="edited_post_deleted"
        defaultText="This post has been deleted. Your changes are still here: copy what you want to keep."
      />
    )
    enqueueSnackbar(message, {
      key: 'post_deleted',
      persist: true,
      isBelowHead: true,
      content: (id, text) => <Toast {...{ id, text }} />, // whoever has read it may close it
    })
  })
  useEffect(() => {
    if (isLeft) leave()
    else if (isDeleted) tellOfChanges()
  }, [isLeft, isDeleted])
  return isLeft
}
