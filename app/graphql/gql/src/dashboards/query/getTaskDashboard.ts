import { gql } from '~/graphql/gql/gql'

export const GET_TASK_DASHBOARD = gql<'GetTaskDashboard'>`
  query GetTaskDashboard($input: TaskDashboardInput!) {
    getTaskDashboard(input: $input)
  }
`
