import { gql } from '~/graphql/gql/gql'
import { ROOM_DETAILS_FIELDS } from '~/graphql/gql/src/rooms/fragments/roomDetailsFields'

export const RESET_ROOM_BANNER = gql<'ResetRoomBanner'>`
  mutation ResetRoomBanner($roomId: Int!) {
    resetRoomBanner(roomId: $roomId) {
      ...roomDetailsFields
    }
  }
  ${ROOM_DETAILS_FIELDS}
`
