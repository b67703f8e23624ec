/*
 * Resets a member's avatar and reads back the whole profile, so the cached `avatarSrc` follows the
 * change.
 */
import { gql } from '~/graphql/gql/gql'
import { PROFILE_DETAILS_FIELDS } from '~/graphql/gql/src/users/fragments/profileDetailsFields'

export const RESET_PROFILE_AVATAR = gql<'ResetProfileAvatar'>`
  mutation ResetProfileAvatar($userId: Int!) {
    resetProfileAvatar(userId: $userId) {
      ...profileDetailsFields
    }
  }
  ${PROFILE_DETAILS_FIELDS}
`
