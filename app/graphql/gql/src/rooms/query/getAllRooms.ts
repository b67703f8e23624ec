/*
 * Lists rooms in summary form without paging; visibility is a nullable string, so it may be left
 * out.
 */
import { gql } from '~/graphql/gql/gql'
import { ROOM_SUMMARY_FIELDS } from '~/graphql/gql/src/rooms/fragments/roomSummaryFields'

export const GET_ALL_ROOMS = gql<'GetAllRooms'>`
  query GetAllRooms($visibility: String) {
    getAllRooms(visibility: $visibility) {
      ...roomSummaryFields
    }
  }
  ${ROOM_SUMMARY_FIELDS}
`
