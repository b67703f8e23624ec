import { gql } from '~/graphql/gql/gql'

export const GET_ADMIN_TRAINING_DIRECT_REPORTS_PROGRESS = gql<'GetAdminTrainingDirectReportsProgress'>`
  query GetAdminTrainingDirectReportsProgress {
    getAdminTrainingDirectReportsProgress {
      totalLessons
      totalLearners
      totalCourses
    }
  }
`
