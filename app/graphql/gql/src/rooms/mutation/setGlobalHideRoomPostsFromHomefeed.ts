/*
 * Sets the room-wide default to hide posts from home feeds, and reads that default back.
 */
import { gql } from '~/graphql/gql/gql'

export const SET_GLOBAL_HIDE_ROOM_POSTS_FROM_HOMEFEED = gql<'SetGlobalHideRoomPostsFromHomefeed'>`
  mutation SetGlobalHideRoomPostsFromHomefeed($roomId: Int!) {
    setGlobalHideRoomPostsFromHomefeed(roomId: $roomId) {
      id
      defaultHidePostsFromHomefeed
    }
  }
`
