import { gql } from '~/graphql/gql/gql'
import { TRAINING_DASHBOARD_LEARNER } from '~/graphql/gql/src/dashboards/fragments/trainingDashboardLearner'

export const GET_ROOM_TRAINING_PAGINATED = gql<'GetRoomTrainingPaginated'>`
  query GetRoomTrainingPaginated($input: RoomTrainingInput!) {
    getRoomTrainingPaginated(input: $input) {
      learners {
        ...trainingDashboardLearner
        trainingDashboard {
          totalLessons
          lessonsCompleted
          lessons {
            postId
            name
            completed
          }
        }
      }
      cursor {
        page
        hasMore
      }
    }
  }
  ${TRAINING_DASHBOARD_LEARNER}
`
