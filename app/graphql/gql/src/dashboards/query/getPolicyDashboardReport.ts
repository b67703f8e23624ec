import { gql } from '~/graphql/gql/gql'

export const GET_POLICY_DASHBOARD_REPORT = gql<'GetPolicyDashboardReport'>`
  query GetPolicyDashboardReport($input: PolicyDashboardInput!) {
    getPolicyDashboardReport(input: $input)
  }
`
