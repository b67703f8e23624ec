import { gql } from '~/graphql/gql/gql'
import { TASK_LIST_FIELDS } from '~/graphql/gql/src/dashboards/fragments/taskListFields'

export const GET_MY_TEAM_TASKS = gql<'GetMyTeamTasks'>`
  query GetMyTeamTasks($input: NewTaskDashboardInput!) {
    getMyTeamTasks(input: $input) {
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
