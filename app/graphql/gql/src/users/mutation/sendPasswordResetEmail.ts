/*
 * Requests a password reset mail for a user chosen by id.
 */
import { gql } from '~/graphql/gql/gql'

export const SEND_PASSWORD_RESET_EMAIL = gql<'SendPasswordResetEmail'>`
  mutation SendPasswordResetEmail($userId: Int!) {
    sendPasswordResetEmail(userId: $userId)
  }
`
