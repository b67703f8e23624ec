/*
 * Edits a room and reads back the shared room fields, not the full member list.
 */
import { gql } from '~/graphql/gql/gql'
import { ROOM_FIELDS } from '~/graphql/gql/src/rooms/fragments/roomFields'

export const EDIT_ROOM = gql<'EditRoom'>`
  mutation EditRoom($input: EditRoomInput!) {
    editRoom(input: $input) {
      ...roomFields
    }
  }
  ${ROOM_FIELDS}
`
