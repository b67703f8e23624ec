import { gql } from '~/graphql/gql/gql'

export const GET_ADMIN_TRAINING_COURSES_PROGRESS = gql<'GetAdminTrainingCoursesProgress'>`
  query GetAdminTrainingCoursesProgress {
    getAdminTrainingCoursesProgress {
      totalCourses
      totalLearners
      totalLessons
    }
  }
`
