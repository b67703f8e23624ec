/*
 * Adds an address and reads back the whole email list, so the cached member gains it.
 */
import { gql } from '~/graphql/gql/gql'

export const ADD_NEW_EMAIL = gql<'AddNewEmail'>`
  mutation AddNewEmail($input: EmailInput!) {
    addNewEmail(input: $input) {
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
