import { gql } from '~/graphql/gql/gql'
import { TASK_LIST } from '~/graphql/gql/src/dashboards/fragments/taskList'

export const GET_TASKS_ASSIGNED_TO_USER = gql<'GetTasksAssignedToUser'>`
  query GetTasksAssignedToUser($input: NewTaskDashboardInput!) {
    getTasksAssignedToUser(input: $input) {
      ...taskList
    }
  }
  ${TASK_LIST}
`
