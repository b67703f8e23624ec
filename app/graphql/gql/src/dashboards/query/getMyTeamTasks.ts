import { gql } from '~/graphql/gql/gql'
import { TASK_LIST } from './taskList'

export const GET_MY_TEAM_TASKS = gql<'GetMyTeamTasks'>`
  query GetMyTeamTasks($input: NewTaskDashboardInput!) {
    getMyTeamTasks(input: $input) {
      ${TASK_LIST}
    }
  }
`
