import { GET_TRAINING_DASHBOARD_DIRECT_REPORTS_REPORT } from '~/graphql/gql/src/dashboards/query/getTrainingDashboardDirectReportsReport'
import { useTrainingReport } from './useTrainingReport'

/** On those alone who report to the member. */
export const useTrainingDashboardDirectReportsReport = (of: { roomId: string }) =>
  useTrainingReport(GET_TRAINING_DASHBOARD_DIRECT_REPORTS_REPORT, of)
