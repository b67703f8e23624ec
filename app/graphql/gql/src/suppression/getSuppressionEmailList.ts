/*
 * Lists suppressed addresses with their `emailId` and `userId`.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_SUPPRESSION_EMAIL_LIST = gql<'GetSuppressionEmailList'>`
  query GetSuppressionEmailList {
    getSuppressionEmailList {
      emailId
      email
      userId
    }
  }
`
