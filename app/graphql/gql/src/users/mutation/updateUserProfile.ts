/*
 * Saves profile changes and reads back the full profile, so cached values match what the server
 * stored, not what was sent.
 */
import { gql } from '~/graphql/gql/gql'
import { PROFILE_DETAILS_FIELDS } from '~/graphql/gql/src/users/fragments/profileDetailsFields'

export const UPDATE_USER_PROFILE = gql<'UpdateUserProfile'>`
  mutation UpdateUserProfile($input: UpdateUserProfileInput!) {
    updateUserProfile(input: $input) {
      ...profileDetailsFields
    }
  }
  ${PROFILE_DETAILS_FIELDS}
`
