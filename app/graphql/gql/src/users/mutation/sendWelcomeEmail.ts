/*
 * Requests a welcome mail for a user chosen by id.
 */
import { gql } from '~/graphql/gql/gql'

export const SEND_WELCOME_EMAIL = gql<'SendWelcomeEmail'>`
  mutation SendWelcomeEmail($userId: Int!) {
    sendWelcomeEmail(userId: $userId)
  }
`
