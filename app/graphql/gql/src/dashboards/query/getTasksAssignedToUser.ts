import { gql } from '~/graphql/gql/gql'
import { TASK_LIST } from './taskList'

export const GET_TASKS_ASSIGNED_TO_USER = gql<'GetTasksAssignedToUser'>`
  query GetTasksAssignedToUser($input: NewTaskDashboardInput!) {
    getTasksAssignedToUser(input: $input) {
      ${TASK_LIST}
    }
  }
`
