import { gql } from '~/graphql/gql/gql'

export const GET_TRAINING_DASHBOARD_DIRECT_REPORTS_REPORT = gql<'GetTrainingDashboardDirectReportsReport'>`
  query GetTrainingDashboardDirectReportsReport($input: TrainingDashboardReportInput!) {
    getTrainingDashboardDirectReportsReport(input: $input)
  }
`
