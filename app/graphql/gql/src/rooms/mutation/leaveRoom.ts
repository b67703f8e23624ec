/*
 * Leaves a room; unlike JOIN_ROOM, the answer omits isMember.
 */
import { gql } from '~/graphql/gql/gql'

export const LEAVE_ROOM = gql<'LeaveRoom'>`
  mutation LeaveRoom($roomId: Int!) {
    leaveRoom(roomId: $roomId) {
      id
    }
  }
`
