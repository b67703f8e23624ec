import { gql } from '~/graphql/gql/gql'

export const GET_MY_TRAINING_PROGRESS = gql<'GetMyTrainingProgress'>`
  query GetMyTrainingProgress {
    getMyTrainingProgress {
      totalCourses
      totalLessons
      coursesCompleted
    }
  }
`
