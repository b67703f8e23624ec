/*
 * Loads one room by id with its entire member list, which ROOM_FIELDS alone leaves out.
 */
import { gql } from '~/graphql/gql/gql'
import { ROOM_DETAILS_FIELDS } from '~/graphql/gql/src/rooms/fragments/roomDetailsFields'

export const GET_ROOM = gql<'GetRoom'>`
  query GetRoom($roomId: Int!) {
    getRoom(roomId: $roomId) {
      ...roomDetailsFields
    }
  }
  ${ROOM_DETAILS_FIELDS}
`
