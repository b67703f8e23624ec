/*
 * Looks up entries by ids, which travel as one string, not a list.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_USERS_BY_IDS = gql<'GetUsersInfoByIds'>`
  query GetUsersInfoByIds($userIds: String!) {
    getUsersInfoByIds(userIds: $userIds) {
      id
      type
      label
      typeSpecificProps
    }
  }
`
