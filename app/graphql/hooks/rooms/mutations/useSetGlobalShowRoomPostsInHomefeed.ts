/*
 * The counterpart of the default hiding: the same shared switch gets the mutation that shows a
 * room's posts, and `false` for the same field.
 */
import { SET_GLOBAL_SHOW_ROOM_POSTS_IN_HOMEFEED } from '~/graphql/gql/src/rooms/mutation/setGlobalShowRoomPostsInHomefeed'
import { useHomefeedSwitch } from './useHomefeedSwitch'

/** The default of the whole tenant. */
export function useSetGlobalShowRoomPostsInHomefeed({ roomId }: { roomId: number | string }) {
  const [setGlobalShowRoomPostsInHomefeed, state] = useHomefeedSwitch(SET_GLOBAL_SHOW_ROOM_POSTS_IN_HOMEFEED, roomId, {
    defaultHidePostsFromHomefeed: false,
  })
  return { setGlobalShowRoomPostsInHomefeed, ...state }
}
