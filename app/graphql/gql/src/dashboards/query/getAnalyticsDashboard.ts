import { gql } from '~/graphql/gql/gql'

export const GET_ANALYTICS_DASHBOARD = gql<'GetAnalyticsDashboard'>`
  query GetAnalyticsDashboard($input: AnalyticsDashboardInput!) {
    getAnalyticsDashboard(input: $input)
  }
`
