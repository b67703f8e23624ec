/*
 * Reads a single count for one room's video call.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_ROOM_VIDEO_CALL_USERS_COUNT = gql<'GetRoomVideoCallUsersCount'>`
  query GetRoomVideoCallUsersCount($roomId: Int!) {
    getRoomVideoCallUsersCount(roomId: $roomId)
  }
`
