import { gql } from '~/graphql/gql/gql'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'

export const GET_ROOM_TASK_DASHBOARD = gql<'GetRoomTaskDashboard'>`
  query GetRoomTaskDashboard($input: NewTaskDashboardInput!) {
    getRoomTaskDashboard(input: $input) {
      posts {
        ...postDetailsFields
      }
      progress {
        completedTasks
        totalTasks
        percent
      }
      cursor {
        page
        lastId
        hasMore
      }
    }
  }
  ${POST_DETAILS_FIELDS}
`
