import { gql } from '~/graphql/gql/gql'
import { ROOM_DETAILS_FIELDS } from '~/graphql/gql/src/rooms/fragments/roomDetailsFields'

export const EDIT_ROOM = gql<'EditRoom'>`
  mutation EditRoom($input: EditRoomInput!) {
    editRoom(input: $input) {
      ...roomDetailsFields
    }
  }
  ${ROOM_DETAILS_FIELDS}
`
