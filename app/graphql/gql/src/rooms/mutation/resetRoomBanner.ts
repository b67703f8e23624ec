/*
 * Resets a room's banner by id; the resulting bannerIconUrl arrives with the shared room fields.
 */
import { gql } from '~/graphql/gql/gql'
import { ROOM_FIELDS } from '~/graphql/gql/src/rooms/fragments/roomFields'

export const RESET_ROOM_BANNER = gql<'ResetRoomBanner'>`
  mutation ResetRoomBanner($roomId: Int!) {
    resetRoomBanner(roomId: $roomId) {
      ...roomFields
    }
  }
  ${ROOM_FIELDS}
`
