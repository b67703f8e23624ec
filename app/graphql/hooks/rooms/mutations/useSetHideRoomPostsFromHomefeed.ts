/*
 * Hides a room's posts for one member through the shared home feed switch, by setting
 * `showPostsInHomefeed` rather than the field of the tenant's default.
 */
import { SET_HIDE_ROOM_POSTS_FROM_HOMEFEED } from '~/graphql/gql/src/rooms/mutation/setHideRoomPostsFromHomefeed'
import { useHomefeedSwitch } from './useHomefeedSwitch'

/** The member's own choice. */
export function useSetHideRoomPostsFromHomefeed({ roomId }: { roomId: number | string }) {
  const [setHideRoomPostsFromHomefeed, state] = useHomefeedSwitch(SET_HIDE_ROOM_POSTS_FROM_HOMEFEED, roomId, {
    showPostsInHomefeed: false,
  })
  return { setHideRoomPostsFromHomefeed, ...state }
}
