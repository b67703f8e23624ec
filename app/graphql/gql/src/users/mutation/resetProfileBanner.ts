/*
 * Resets a member's banner; the profile fragment returns the resulting image in `backgroundUrl`,
 * with the other fields.
 */
import { gql } from '~/graphql/gql/gql'
import { PROFILE_DETAILS_FIELDS } from '~/graphql/gql/src/users/fragments/profileDetailsFields'

export const RESET_PROFILE_BANNER = gql<'ResetProfileBanner'>`
  mutation ResetProfileBanner($userId: Int!) {
    resetProfileBanner(userId: $userId) {
      ...profileDetailsFields
    }
  }
  ${PROFILE_DETAILS_FIELDS}
`
