/*
 * Makes an address primary; the whole list is read back because another address can lose its
 * `primary` flag.
 */
import { gql } from '~/graphql/gql/gql'

export const MAKE_EMAIL_PRIMARY = gql<'MakeEmailPrimary'>`
  mutation MakeEmailPrimary($input: EmailInput!) {
    makeEmailPrimary(input: $input) {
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
