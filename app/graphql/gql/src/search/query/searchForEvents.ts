/*
 * Finds events and returns them as a plain list without a cursor, each with its room's id and
 * name.
 */
import { gql } from '~/graphql/gql/gql'

export const SEARCH_FOR_EVENTS = gql<'SearchForEvents'>`
  query SearchForEvents($input: EventSearchInput) {
    searchForEvents(input: $input) {
      id
      text
      allDay
      startTimestamp
      endTimestamp
      creatorTimezone
      description
      folderId
      room {
        id
        name
      }
    }
  }
`
