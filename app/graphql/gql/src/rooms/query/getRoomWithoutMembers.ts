/*
 * Loads one room through the `getRoom` field, with its selection left entirely to `roomFields`.
 */
import { gql } from '~/graphql/gql/gql'
import { ROOM_FIELDS } from '~/graphql/gql/src/rooms/fragments/roomFields'

export const GET_ROOM_WITHOUT_MEMBERS = gql<'GetRoomWithoutMembers'>`
  query GetRoomWithoutMembers($roomId: Int!) {
    getRoom(roomId: $roomId) {
      ...roomFields
    }
  }
  ${ROOM_FIELDS}
`
