import { gql } from '~/graphql/gql/gql'

export const GET_ADMIN_TRAINING_LEARNERS_PROGRESS = gql<'GetAdminTrainingLearnersProgress'>`
  query GetAdminTrainingLearnersProgress {
    getAdminTrainingLearnersProgress {
      totalLessons
      totalLearners
      totalCourses
    }
  }
`
