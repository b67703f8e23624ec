import { gql } from '~/graphql/gql/gql'
import { ROOM_DETAILS_FIELDS } from '~/graphql/gql/src/rooms/fragments/roomDetailsFields'

export const CREATE_ROOM = gql<'CreateRoom'>`
  mutation CreateRoom($input: CreateRoomInput!) {
    createRoom(input: $input) {
      ...roomDetailsFields
    }
  }
  ${ROOM_DETAILS_FIELDS}
`
