/*
 * Hands the shared home feed switch the mutation that hides a room's posts by default, with the
 * field value that belongs to it, and passes its state on.
 */
import { SET_GLOBAL_HIDE_ROOM_POSTS_FROM_HOMEFEED } from '~/graphql/gql/src/rooms/mutation/setGlobalHideRoomPostsFromHomefeed'
import { useHomefeedSwitch } from './useHomefeedSwitch'

/** The default of the whole tenant. */
export function useSetGlobalHideRoomPostsFromHomefeed({ roomId }: { roomId: number | string }) {
  const [setGlobalHideRoomPostsFromHomefeed, state] = useHomefeedSwitch(
    SET_GLOBAL_HIDE_ROOM_POSTS_FROM_HOMEFEED,
    roomId,
    { defaultHidePostsFromHomefeed: true },
  )
  return { setGlobalHideRoomPostsFromHomefeed, ...state }
}
