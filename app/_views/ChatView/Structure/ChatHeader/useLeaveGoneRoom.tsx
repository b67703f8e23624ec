import { useHistory } from 'kits/router/AppRouter'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useEffect, useEffectEvent } from 'react'
import { Translate } from '~/_translate/Translate'
import { useChatRoom } from '~/graphql/hooks/chat/useChatRoom'
import { saysRoomIsGone } from '~/graphql/hooks/rooms/readAgain'
import { routes } from '~/navigation/routes'
import { NO_ROOM } from './useOpenRoom'

/** Takes the member home from a chat that is deleted, or closed to them. */
export function useLeaveGoneRoom(roomId: number, failure: unknown) {
  const { setClosed } = useChatRoom(roomId)
  const history = useHistory()
  const { enqueueError } = useErrorSnackbar()
  const leave = useEffectEvent(() => {
    enqueueError(<Translate id="err_removed" />, { key: 'err_removed' })
    history.replace(routes.home)
  })
  useEffect(() => {
    const isGone = failure === NO_ROOM || saysRoomIsGone(failure)
    setClosed(isGone)
    if (isGone) leave()
  }, [failure, setClosed])
}
