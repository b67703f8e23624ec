/*
 * Looks up users by email address, with their badges. The `id` directly under `badges` belongs to
 * that entry, apart from the nested `badge`, whose fields come from the fragment that is appended
 * at the end.
 */
import { gql } from '~/graphql/gql/gql'
import { BADGE_DETAILS_FIELDS } from '~/graphql/gql/src/badges/fragments/badgeDetailsFragment'

export const GET_USERS_BY_EMAILS = gql<'GetUsersByEmails'>`
  query GetUsersByEmails($input: GetUsersByEmailsInput!) {
    getUsersByEmails(input: $input) {
      id
      displayName
      avatarSrc
      roomsIdsAdminOf
      homefeedRoomIds
      adminLevel
      external
      email
      groupIds
      alias
      username
      disabled
      syncUser
      badges {
        id
        showInProfile
        deleted
        badge {
          ...badgeDetailsFields
        }
      }
    }
  }
  ${BADGE_DETAILS_FIELDS}
`
