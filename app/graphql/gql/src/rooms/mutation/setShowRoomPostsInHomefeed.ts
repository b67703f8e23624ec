/*
 * Counterpart of SET_HIDE_ROOM_POSTS_FROM_HOMEFEED, reporting through the same showPostsInHomefeed
 * field.
 */
import { gql } from '~/graphql/gql/gql'

export const SET_SHOW_ROOM_POSTS_IN_HOMEFEED = gql<'SetShowRoomPostsInHomefeed'>`
  mutation SetShowRoomPostsInHomefeed($roomId: Int!) {
    setShowRoomPostsInHomefeed(roomId: $roomId) {
      id
      showPostsInHomefeed
    }
  }
`
