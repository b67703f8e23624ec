/*
 * Requests one room's users as CSV, answered by a bare value.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_ROOM_USERS_CSV = gql<'GetRoomUsersCSV'>`
  query GetRoomUsersCSV($roomId: Int!) {
    getRoomUsersCSV(roomId: $roomId)
  }
`
