import { gql } from '~/graphql/gql/gql'
import { TASK_LIST_FIELDS } from '~/graphql/gql/src/dashboards/fragments/taskListFields'

export const GET_TASKS_CREATED_BY_ME = gql<'GetTasksCreatedByMe'>`
  query GetTasksCreatedByMe($input: NewTaskDashboardInput!) {
    getTasksCreatedByMe(input: $input) {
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
