/*
 * Changes a room's name alone, with a matching two-field answer.
 */
import { gql } from '~/graphql/gql/gql'

export const EDIT_ROOM_NAME = gql<'EditRoomName'>`
  mutation EditRoomName($input: EditRoomNameInput!) {
    editRoomName(input: $input) {
      name
      id
    }
  }
`
