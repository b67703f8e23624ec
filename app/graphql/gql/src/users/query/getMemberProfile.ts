/*
 * Reads one member's profile; the fragment document has to be appended, or the spread
 * `...profileDetailsFields` would name an unknown fragment.
 */
import { gql } from '~/graphql/gql/gql'
import { PROFILE_DETAILS_FIELDS } from '~/graphql/gql/src/users/fragments/profileDetailsFields'

export const GET_MEMBER_PROFILE = gql<'GetMemberProfile'>`
  query GetMemberProfile($userId: Int!) {
    getMemberProfile(userId: $userId) {
      ...profileDetailsFields
    }
  }
  ${PROFILE_DETAILS_FIELDS}
`
