import { gql } from '~/graphql/gql/gql'

export const GET_POLICY_DASHBOARD = gql<'GetPolicyDashboard'>`
  query GetPolicyDashboard($input: PolicyDashboardInput!) {
    getPolicyDashboard(input: $input) {
      users {
        id
        displayName
        avatarSrc
        typeSpecificProps
      }
      progress
      cursor {
        page
        lastId
        hasMore
      }
    }
  }
`
