/*
 * Hides a room's posts from the home feed; reads showPostsInHomefeed, not the global default.
 */
import { gql } from '~/graphql/gql/gql'

export const SET_HIDE_ROOM_POSTS_FROM_HOMEFEED = gql<'SetHideRoomPostsFromHomefeed'>`
  mutation SetHideRoomPostsFromHomefeed($roomId: Int!) {
    setHideRoomPostsFromHomefeed(roomId: $roomId) {
      id
      showPostsInHomefeed
    }
  }
`
