import { gql } from '~/graphql/gql/gql'
import { TASK_LIST_FIELDS } from '~/graphql/gql/src/dashboards/fragments/taskListFields'

export const GET_TASKS_ASSIGNED_TO_ME = gql<'GetTasksAssignedToMe'>`
  query GetTasksAssignedToMe($input: NewTaskDashboardInput!) {
    getTasksAssignedToMe(input: $input) {
      posts {
        ...taskListFields
      }
      cursor {
        page
        lastId
        hasMore
      }
    }
  }
  ${TASK_LIST_FIELDS}
`
