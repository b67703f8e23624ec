import { gql } from '~/graphql/gql/gql'
import { TRAINING_DASHBOARD_COURSE } from '~/graphql/gql/src/dashboards/fragments/trainingDashboardCourse'

export const GET_MY_TRAINING_PAGINATED = gql<'GetMyTrainingPaginated'>`
  query GetMyTrainingPaginated($input: TrainingInput!) {
    getMyTrainingPaginated(input: $input) {
      courses {
        ...trainingDashboardCourse
        trainingDashboard {
          totalLessons
          lessonsCompleted
        }
      }
      cursor {
        page
        hasMore
      }
    }
  }
  ${TRAINING_DASHBOARD_COURSE}
`
