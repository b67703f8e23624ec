/*
 * Ends a user's sessions everywhere; the answer is a bare value.
 */
import { gql } from '~/graphql/gql/gql'

export const LOG_USER_OUT_OF_ALL_DEVICES = gql<'LogUserOutOfAllDevices'>`
  mutation LogUserOutOfAllDevices($userId: Int!) {
    logUserOutOfAllDevices(userId: $userId)
  }
`
