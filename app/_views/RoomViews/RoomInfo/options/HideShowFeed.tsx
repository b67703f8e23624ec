import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { useSetHideRoomPostsFromHomefeed, useSetShowRoomPostsInHomefeed } from '~/graphql/hooks/rooms/roomsHooksIndex'
import { ConfirmedOption } from './ConfirmedOption'
import type { OptionProps } from './OptionProps'

/** Its label follows the room, which changes before the server has answered. */
export function HideShowFeed({ roomId }: OptionProps) {
  const { room } = useRoomPostListContext()
  const { setHideRoomPostsFromHomefeed } = useSetHideRoomPostsFromHomefeed({ roomId })
  const { setShowRoomPostsInHomefeed } = useSetShowRoomPostsInHomefeed({ roomId })
  // They show at once, and tell of a failure themselves: the question needn't wait for what may take as long as the line is down.
  const hide = () => void setHideRoomPostsFromHomefeed()
  const show = () => void setShowRoomPostsInHomefeed()
  return room.showPostsInHomefeed ? (
    <ConfirmedOption label="home_feed_hide" icon="faEyeSlash" action={hide} />
  ) : (
    <ConfirmedOption label="home_feed_show" icon="faEye" action={show} />
  )
}
