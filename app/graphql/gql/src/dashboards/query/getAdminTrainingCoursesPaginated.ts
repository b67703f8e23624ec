import { gql } from '~/graphql/gql/gql'
import { TRAINING_DASHBOARD_COURSE } from '~/graphql/gql/src/dashboards/fragments/trainingDashboardCourse'

export const GET_ADMIN_TRAINING_COURSES_PAGINATED = gql<'GetAdminTrainingCoursesPaginated'>`
  query GetAdminTrainingCoursesPaginated($input: TrainingInput!) {
    getAdminTrainingCoursesPaginated(input: $input) {
      courses {
        ...trainingDashboardCourse
        trainingDashboard {
          totalLessons
          lessonsCompleted
          totalLearners
          learnersCompleted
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
