import { gql } from '~/graphql/gql/gql'

export const GET_TRAINING_DASHBOARD_REPORT = gql<'GetTrainingDashboardReport'>`
  query GetTrainingDashboardReport($input: TrainingDashboardReportInput!) {
    getTrainingDashboardReport(input: $input)
  }
`
