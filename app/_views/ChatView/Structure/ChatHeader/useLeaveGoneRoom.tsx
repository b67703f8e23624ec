import { useHistory } from 'kits/router/AppRouter'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useEffect, useEffectEvent } from 'react'
import { Translate } from '~/_translate/Translate'
import { saysRoomIsGone } from '~/graphql/hooks/rooms/readAgain'
import { routes } from '~/navigation/routes'
import { NO_ROOM } from './useOpenRoom'

/** Takes the member home from a chat that is deleted, or closed to them. */
export function useLeaveGoneRoom(failure: unknown) {
  const history = useHistory()
  const { enqueueError } = useErrorSnackbar()
  const leave = useEffectEvent(() => {
    enqueueError(<Translate id="err_removed" />, { key: 'err_removed' })
    history.replace(routes.home)
  })
  useEffect(() => {
    if (failure === NO_ROOM || saysRoomIsGone(failure)) leave()
  }, [failure])
}
