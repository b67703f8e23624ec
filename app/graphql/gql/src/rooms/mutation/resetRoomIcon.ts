import { gql } from '~/graphql/gql/gql'
import { ROOM_DETAILS_FIELDS } from '~/graphql/gql/src/rooms/fragments/roomDetailsFields'

export const RESET_ROOM_ICON = gql<'ResetRoomIcon'>`
  mutation ResetRoomIcon($roomId: Int!) {
    resetRoomIcon(roomId: $roomId) {
      ...roomDetailsFields
    }
  }
  ${ROOM_DETAILS_FIELDS}
`
