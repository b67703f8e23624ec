/*
 * Counterpart of SET_GLOBAL_HIDE_ROOM_POSTS_FROM_HOMEFEED; both report through
 * defaultHidePostsFromHomefeed, so showing reads as the negative.
 */
import { gql } from '~/graphql/gql/gql'

export const SET_GLOBAL_SHOW_ROOM_POSTS_IN_HOMEFEED = gql<'SetGlobalShowRoomPostsInHomefeed'>`
  mutation SetGlobalShowRoomPostsInHomefeed($roomId: Int!) {
    setGlobalShowRoomPostsInHomefeed(roomId: $roomId) {
      id
      defaultHidePostsFromHomefeed
    }
  }
`
