import { useHistory } from 'kits/router/AppRouter'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useEffect, useEffectEvent } from 'react'
import { Translate } from '~/_translate/Translate'
import { errorsOf } from '~/graphql/client/errorsOf'
import { routes } from '~/navigation/routes'
import { NO_ROOM } from './useOpenRoom'

const isGone = (failure: unknown) =>
  failure === NO_ROOM || errorsOf(failure).some(({ message }) => message.includes('Room Not found or unauthorized'))

/** Takes the member home from a chat that is deleted, or closed to them. */
export function useLeaveGoneRoom(failure: unknown) {
  const history = useHistory()
  const { enqueueError } = useErrorSnackbar()
  const leave = useEffectEvent(() => {
    enqueueError(<Translate id="err_removed" />, { key: 'err_removed' })
    history.replace(routes.home)
  })
  useEffect(() => {
    if (isGone(failure)) leave()
  }, [failure])
}
