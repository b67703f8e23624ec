/*
 * Passes the query for the engagement report to `useReport` and returns what that gives.
 */
import { GET_ENGAGEMENT_ANALYTICS_DASHBOARD_REPORT } from '~/graphql/gql/src/dashboards/query/getEngagementAnalyticsDashboardReport'
import { useReport } from '~/graphql/polyfill/useReport'

export const useEngagementAnalyticsDashboardReport = () => useReport(GET_ENGAGEMENT_ANALYTICS_DASHBOARD_REPORT)
