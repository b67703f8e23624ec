import { useCloseEnclosingModal } from 'kits/editor/modals/modalIndex'
import { useHistory } from 'kits/router/AppRouter'
import { leaveUnasked } from 'kits/router/LeaveGate'
import { useSnackbar } from 'kits/toasts/toastIndex'
import { useEffect, useEffectEvent } from 'react'
import { Translate } from '~/_translate/Translate'
import { pathOfList } from '../pathOfList'

interface GonePost {
  isDeleted: boolean
  isRefused: boolean
}

/** Takes the member away from a post that is there no more. No change of it is worth a question then. */
export function useLeaveGonePost({ isDeleted, isRefused }: GonePost) {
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
  useEffect(() => {
    if (isDeleted || isRefused) leave()
  }, [isDeleted, isRefused])
}
