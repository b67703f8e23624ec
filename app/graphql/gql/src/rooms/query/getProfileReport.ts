/*
 * Fetches a user's shared rooms, attended events and completed courses by user id.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_PROFILE_REPORT = gql<'GetProfileReport'>`
  query GetProfileReport($userId: Int!) {
    getProfileReport(userId: $userId) {
      sharedRooms
      attendedEvents
      completedCourses
    }
  }
`
