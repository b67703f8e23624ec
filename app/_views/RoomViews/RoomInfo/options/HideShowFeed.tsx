import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { useSetHideRoomPostsFromHomefeed, useSetShowRoomPostsInHomefeed } from '~/graphql/hooks/rooms/roomsHooksIndex'
import { ConfirmedOption } from './ConfirmedOption'
import type { OptionProps } from './OptionProps'

/** Its label follows the room, which changes before the server has answered. */
export function HideShowFeed({ roomId }: OptionProps) {
  const { room } = useRoomPostListContext()
  const { setHideRoomPostsFromHomefeed } = useSetHideRoomPostsFromHomefeed({ roomId })
  const { setShowRoomPostsInHomefeed } = useSetShowRoomPostsInHomefeed({ roomId })
  // They tell of a refusal themselves: then, too, the question closes.
  const hide = async () => void (await setHideRoomPostsFromHomefeed())
  const show = async () => void (await setShowRoomPostsInHomefeed())
  return room.showPostsInHomefeed ? (
    <ConfirmedOption label="home_feed_hide" icon="faEyeSlash" action={hide} />
  ) : (
    <ConfirmedOption label="home_feed_show" icon="faEye" action={show} />
  )
}
