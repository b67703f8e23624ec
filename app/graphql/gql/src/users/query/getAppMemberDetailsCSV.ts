/*
 * Takes an email address and returns a bare value, not member rows.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_APP_MEMBER_DETAILS_CSV = gql<'GetAppMemberDetailsCSV'>`
  query GetAppMemberDetailsCSV($email: String!) {
    getAppMemberDetailsCSV(email: $email)
  }
`
