/*
 * Joins a room; isMember in the answer shows the resulting membership.
 */
import { gql } from '~/graphql/gql/gql'

export const JOIN_ROOM = gql<'JoinRoom'>`
  mutation JoinRoom($roomId: Int!) {
    joinRoom(roomId: $roomId) {
      id
      isMember
    }
  }
`
