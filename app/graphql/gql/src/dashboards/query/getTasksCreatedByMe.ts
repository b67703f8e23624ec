import { gql } from '~/graphql/gql/gql'
import { TASK_LIST } from './taskList'

export const GET_TASKS_CREATED_BY_ME = gql<'GetTasksCreatedByMe'>`
  query GetTasksCreatedByMe($input: NewTaskDashboardInput!) {
    getTasksCreatedByMe(input: $input) {
      ${TASK_LIST}
    }
  }
`
