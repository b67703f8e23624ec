import { useEnclosingModal } from 'kits/editor/modals/modalIndex'
import { useHistory } from 'kits/router/AppRouter'
import { useEffect } from 'react'
import { isBusyElsewhere } from '~/_helpers/leadTo'
import { focusOpened } from '~/navigation/SplitPane'

/**
 * For what leads to other screens and may stand in a modal: that closes as soon as the route has changed, which a question
 * about unsaved content may delay or prevent. On the same path nobody has asked yet, so the modal does. The keyboard
 * goes on at the start of what has opened.
 */
export function useMakeWayForRoute() {
  const history = useHistory()
  const { closeModal, leaveModal } = useEnclosingModal() ?? {}
  useEffect(() => {
    let { pathname } = history.location
    let hasLedOn = false
    const stop = history.listen(({ location, action }) => {
      const isSameScreen = location.pathname === pathname
      pathname = location.pathname
      if (action === 'REPLACE') return
      hasLedOn = !!closeModal && action === 'PUSH' && !!document.activeElement?.closest('[role=dialog]')
      if (isSameScreen) leaveModal?.()
      else closeModal?.()
    })
    return () => {
      stop()
      // behind the modal, which gives the focus back to its opener
      if (hasLedOn) setTimeout(() => isBusyElsewhere() || focusOpened(history.location.pathname))
    }
  }, [history, closeModal, leaveModal])
}
