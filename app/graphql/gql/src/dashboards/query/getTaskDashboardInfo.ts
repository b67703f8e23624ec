import { gql } from '~/graphql/gql/gql'

export const GET_TASK_DASHBOARD_INFO = gql<'GetTaskDashboardInfo'>`
  query GetTaskDashboardInfo($roomId: Int!) {
    getTaskDashboardInfo(roomId: $roomId)
  }
`
