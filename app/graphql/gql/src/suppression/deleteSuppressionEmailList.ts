/*
 * Takes addresses off the suppression list and reads back entries shaped like those of the list
 * query.
 */
import { gql } from '~/graphql/gql/gql'

export const DELETE_SUPPRESSION_EMAIL_LIST = gql<'DeleteSuppressionEmailList'>`
  mutation DeleteSuppressionEmailList($input: RemoveSuppressionInput!) {
    deleteSuppressionEmailList(input: $input) {
      emailId
      email
      userId
    }
  }
`
