import { gql } from '~/graphql/gql/gql'

export const GET_ENGAGEMENT_ANALYTICS_DASHBOARD_REPORT = gql<'GetEngagementAnalyticsDashboardReport'>`
  query GetEngagementAnalyticsDashboardReport($input: EngagementAnalyticsDashboardReportInput!) {
    getEngagementAnalyticsDashboardReport(input: $input)
  }
`
