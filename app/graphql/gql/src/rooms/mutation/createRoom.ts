/*
 * Creates a room and returns the shared room fields, so it can be shown directly.
 */
import { gql } from '~/graphql/gql/gql'
import { ROOM_FIELDS } from '~/graphql/gql/src/rooms/fragments/roomFields'

export const CREATE_ROOM = gql<'CreateRoom'>`
  mutation CreateRoom($input: CreateRoomInput!) {
    createRoom(input: $input) {
      ...roomFields
    }
  }
  ${ROOM_FIELDS}
`
