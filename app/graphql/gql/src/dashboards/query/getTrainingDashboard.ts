import { gql } from '~/graphql/gql/gql'

export const GET_TRAINING_DASHBOARD = gql<'GetTrainingDashboard'>`
  query GetTrainingDashboard($input: TrainingDashboardInput!) {
    getTrainingDashboard(input: $input) {
      trainingDashboard {
        items
        progress
      }
      cursor {
        page
        lastId
        hasMore
      }
    }
  }
`
