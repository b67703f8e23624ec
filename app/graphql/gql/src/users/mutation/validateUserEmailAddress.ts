/*
 * Validates an email address by its numeric id, not by its text.
 */
import { gql } from '~/graphql/gql/gql'

export const VALIDATE_USER_EMAIL_ADDRESS = gql<'ValidateUserEmailAddress'>`
  mutation ValidateUserEmailAddress($emailId: Int!) {
    validateUserEmailAddress(emailId: $emailId)
  }
`
