import { gql } from '~/graphql/gql/gql'
import { TRAINING_DASHBOARD_LEARNER } from '~/graphql/gql/src/dashboards/fragments/trainingDashboardLearner'

export const GET_ADMIN_TRAINING_DIRECT_REPORTS_PAGINATED = gql<'GetAdminTrainingDirectReportsPaginated'>`
  query GetAdminTrainingDirectReportsPaginated($input: TrainingInput!) {
    getAdminTrainingDirectReportsPaginated(input: $input) {
      learners {
        ...trainingDashboardLearner
        trainingDashboard {
          totalLessons
          lessonsCompleted
          totalCourses
          coursesCompleted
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
