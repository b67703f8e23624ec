import { gql } from '~/graphql/gql/gql'
import { TASK_LIST } from './taskList'

export const GET_TASKS_ASSIGNED_TO_ME = gql<'GetTasksAssignedToMe'>`
  query GetTasksAssignedToMe($input: NewTaskDashboardInput!) {
    getTasksAssignedToMe(input: $input) {
      ${TASK_LIST}
    }
  }
`
