/*
 * Binds `useTrainingReport` to the general dashboard document; sending and state are handled
 * there.
 */
import { GET_TRAINING_DASHBOARD_REPORT } from '~/graphql/gql/src/dashboards/query/getTrainingDashboardReport'
import { useTrainingReport } from './useTrainingReport'

export const useTrainingDashboardReport = (of: { roomId: string }) =>
  useTrainingReport(GET_TRAINING_DASHBOARD_REPORT, of)
