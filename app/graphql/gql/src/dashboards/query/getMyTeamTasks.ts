import { gql } from '~/graphql/gql/gql'
import { TASK_LIST } from '~/graphql/gql/src/dashboards/fragments/taskList'

export const GET_MY_TEAM_TASKS = gql<'GetMyTeamTasks'>`
  query GetMyTeamTasks($input: NewTaskDashboardInput!) {
    getMyTeamTasks(input: $input) {
      ...taskList
    }
  }
  ${TASK_LIST}
`
