/*
 * Requests a verification mail for the address described by the input.
 */
import { gql } from '~/graphql/gql/gql'

export const SEND_EMAIL_VERIFY_EMAIL = gql<'SendEmailVerifyEmail'>`
  mutation SendEmailVerifyEmail($input: EmailInput!) {
    sendEmailVerifyEmail(input: $input)
  }
`
