import { useCloseEnclosingModal } from 'kits/editor/modals/modalIndex'
import { useHistory } from 'kits/router/AppRouter'
import { useEffect } from 'react'

/**
 * For what leads to other screens and may stand in a modal: that closes as soon as the route has changed, which a question
 * about unsaved content may delay or prevent.
 */
export function useMakeWayForRoute() {
  const history = useHistory()
  const closeModal = useCloseEnclosingModal()
  useEffect(() => {
    if (!closeModal) return
    return history.listen(({ action }) => {
      if (action !== 'REPLACE') closeModal()
    })
  }, [history, closeModal])
}
