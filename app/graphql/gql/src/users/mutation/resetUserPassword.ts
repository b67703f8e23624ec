/*
 * Submits a password reset; the answer is a bare value.
 */
import { gql } from '~/graphql/gql/gql'

export const RESET_USER_PASSWORD = gql<'ResetUserPassword'>`
  mutation ResetUserPassword($input: ResetUserPasswordInput!) {
    resetUserPassword(input: $input)
  }
`
