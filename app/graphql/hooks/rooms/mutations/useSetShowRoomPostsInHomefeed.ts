import { SET_SHOW_ROOM_POSTS_IN_HOMEFEED } from '~/graphql/gql/src/rooms/mutation/setShowRoomPostsInHomefeed'
import { useHomefeedSwitch } from './useHomefeedSwitch'

/** The member's own choice. */
export function useSetShowRoomPostsInHomefeed({ roomId }: { roomId: number | string }) {
  const [setShowRoomPostsInHomefeed, state] = useHomefeedSwitch(SET_SHOW_ROOM_POSTS_IN_HOMEFEED, roomId, {
    showPostsInHomefeed: true,
  })
  return { setShowRoomPostsInHomefeed, ...state }
}
