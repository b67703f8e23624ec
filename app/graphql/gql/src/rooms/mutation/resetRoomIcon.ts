/*
 * Resets a room's icon; iconUrl and the SVG icon selection come back with the room.
 */
import { gql } from '~/graphql/gql/gql'
import { ROOM_FIELDS } from '~/graphql/gql/src/rooms/fragments/roomFields'

export const RESET_ROOM_ICON = gql<'ResetRoomIcon'>`
  mutation ResetRoomIcon($roomId: Int!) {
    resetRoomIcon(roomId: $roomId) {
      ...roomFields
    }
  }
  ${ROOM_FIELDS}
`
