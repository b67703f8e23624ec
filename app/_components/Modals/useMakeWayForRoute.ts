import { useEnclosingModal } from 'kits/editor/modals/modalIndex'
import { useHistory } from 'kits/router/AppRouter'
import { useEffect } from 'react'

/**
 * For what leads to other screens and may stand in a modal: that closes as soon as the route has changed, which a question
 * about unsaved content may delay or prevent. On the same path nobody has asked yet, so the modal does.
 */
export function useMakeWayForRoute() {
  const history = useHistory()
  const { closeModal, leaveModal } = useEnclosingModal() ?? {}
  useEffect(() => {
    let { pathname } = history.location
    return history.listen(({ location, action }) => {
      const isSameScreen = location.pathname === pathname
      pathname = location.pathname
      if (action === 'REPLACE') return
      if (isSameScreen) leaveModal?.()
      else closeModal?.()
    })
  }, [history, closeModal, leaveModal])
}
