/*
 * Reads a user's direct managers and direct reports, one step up and one step down, with the same
 * fields for both.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_USER_ORG_CHARTS = gql<'GetUserOrgCharts'>`
  query GetUserOrgCharts($userId: Int!) {
    getUserOrgCharts(userId: $userId) {
      id
      directManagerUsers {
        id
        displayName
        alias
        avatarSrc
      }
      directReportUsers {
        id
        displayName
        alias
        avatarSrc
      }
    }
  }
`
