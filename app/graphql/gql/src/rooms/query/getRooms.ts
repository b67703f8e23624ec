/*
 * Lists rooms in summary form; `$visibility` is nullable, so callers may leave it out.
 */
import { gql } from '~/graphql/gql/gql'
import { ROOM_SUMMARY_FIELDS } from '~/graphql/gql/src/rooms/fragments/roomSummaryFields'

export const GET_ROOMS = gql<'GetRooms'>`
  query GetRooms($visibility: String) {
    getRooms(visibility: $visibility) {
      ...roomSummaryFields
    }
  }
  ${ROOM_SUMMARY_FIELDS}
`
