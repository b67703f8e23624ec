import { waitingFiles } from 'kits/editor/attachments/waitingFiles'
import { useStore } from 'kits/react-tools/useStore'
import { useHistory } from 'kits/router/AppRouter'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useEffect, useEffectEvent } from 'react'
import { Translate } from '~/_translate/Translate'
import { chatUploads, forgetUploads } from '~/graphql/hooks/chat/chatUploads'
import { useChatRoom } from '~/graphql/hooks/chat/useChatRoom'
import { saysRoomIsGone } from '~/graphql/hooks/rooms/readAgain'
import { routes } from '~/navigation/routes'
import { NO_ROOM } from './useOpenRoom'

/**
 * Takes the member home from a chat that is deleted, or closed to them. Whoever has written something there that isn't sent
 * stays with it until they go on by themselves: then this returns true.
 */
export function useLeaveGoneRoom(roomId: number, failure: unknown) {
  const room = useChatRoom(roomId)
  const history = useHistory()
  const { enqueueError } = useErrorSnackbar()
  const leave = useEffectEvent(() => {
    const isOurs = (upload: { roomId?: number }) => upload.roomId === roomId
    const { isClosed } = room.store.get()
    if (isClosed) return // has been told
    if (room.hasUnsentWords() || waitingFiles.get().count || chatUploads.get().files.some(isOurs)) {
      room.setClosed(true)
      forgetUploads(isOurs) // nobody has to wait for them
    } else {
      enqueueError(<Translate id="err_removed" />, { key: 'err_removed' })
      history.replace(routes.home)
    }
  })
  useEffect(() => {
    if (failure === NO_ROOM || saysRoomIsGone(failure)) leave()
    else if (!failure) room.setClosed(false)
  }, [failure, room])
  useEffect(
    () => () => {
      if (room.store.get().isClosed) room.forget()
    },
    [room],
  )
  return useStore(room.store, ({ isClosed }) => isClosed)
}
