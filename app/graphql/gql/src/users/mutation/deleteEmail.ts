/*
 * Deletes an address and reads back `email` and the list, as the main address may differ.
 */
import { gql } from '~/graphql/gql/gql'

export const DELETE_EMAIL = gql<'DeleteEmail'>`
  mutation DeleteEmail($input: EmailInput!) {
    deleteEmail(input: $input) {
      id
      email
      emails {
        id
        address
        valid
        primary
        showInProfile
      }
    }
  }
`
