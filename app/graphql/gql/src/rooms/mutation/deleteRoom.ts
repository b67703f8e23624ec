/*
 * Deletes a room by id and returns its deleted flag.
 */
import { gql } from '~/graphql/gql/gql'

export const DELETE_ROOM = gql<'DeleteRoom'>`
  mutation DeleteRoom($roomId: Int!) {
    deleteRoom(roomId: $roomId) {
      id
      deleted
    }
  }
`
