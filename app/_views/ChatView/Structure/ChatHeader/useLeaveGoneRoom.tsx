import { waitingFiles } from 'kits/editor/attachments/waitingFiles'
import { useStore } from 'kits/react-tools/useStore'
import { useHistory } from 'kits/router/AppRouter'
import { useErrorSnackbar } from 'kits/toasts/toastIndex'
import { useEffect, useEffectEvent } from 'react'
import { Translate } from '~/_translate/Translate'
import { chatUploads, forgetUploads } from '~/graphql/hooks/chat/chatUploads'
import type { ChatRoom } from '~/graphql/hooks/chat/createChatRoom'
import { useChatRoom } from '~/graphql/hooks/chat/useChatRoom'
import { saysRoomIsGone } from '~/graphql/hooks/rooms/readAgain'
import { routes } from '~/navigation/routes'
import { NO_ROOM } from './useOpenRoom'

const isOf = (roomId: number) => (upload: { roomId?: number }) => upload.roomId === roomId

/** Words or files of the open chat that the server doesn't have. */
export const hasUnsent = (room: ChatRoom, roomId: number) =>
  room.hasUnsentWords() || !!waitingFiles.get().count || chatUploads.get().files.some(isOf(roomId))

/**
 * Takes the member home from a chat that is deleted, or closed to them. Whoever has written something there that isn't sent
 * stays with it until they go on by themselves: then this returns true.
 */
export function useLeaveGoneRoom(roomId: number, failure: unknown) {
  const room = useChatRoom(roomId)
  const history = useHistory()
  const { enqueueError } = useErrorSnackbar()
  const leave = useEffectEvent(() => {
    const { isClosed } = room.store.get()
    if (isClosed) return // has been told
    if (hasUnsent(room, roomId)) {
      room.setClosed(true)
      forgetUploads(isOf(roomId)) // nobody has to wait for them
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
