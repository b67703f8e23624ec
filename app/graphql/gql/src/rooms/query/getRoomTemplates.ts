/*
 * Reads the room templates, each with its preset options and folders, and takes no variables.
 * Archiving is a nested pair: a switch in `isActive` and a number of days in `daysAfter`.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_ROOM_TEMPLATES = gql<'GetRoomTemplates'>`
  query GetRoomTemplates {
    getRoomTemplates {
      name
      description
      options {
        doNotAllowLeaving
        doNotHideFromHomefeed
        subscribeAllMembers
        roomSort
        onlyOwnersPost
        prohibitComments
        requestRoom
        preventOverlappingEvents
        wiki
        hidePostsFromHomefeed
        autoArchive {
          isActive
          daysAfter
        }
      }
      folders {
        name
        form {
          id
          type
        }
      }
    }
  }
`
