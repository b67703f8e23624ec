/*
 * Reads a page of an app's members with their login times and their mail and push flags, plus the
 * total and a cursor.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_APP_MEMBER_DETAILS = gql<'GetAppMemberDetails'>`
  query GetAppMemberDetails($input: AppMemberDetailsInput!) {
    getAppMemberDetails(input: $input) {
      memberDetails {
        id
        name
        email
        firstLoginTimestamp
        lastActivityTimestamp
        canGetEmail
        canGetPush
        hasMobile
        pushOff
      }
      cursor {
        page
        hasMore
        lastId
      }
      totalMembers
    }
  }
`
