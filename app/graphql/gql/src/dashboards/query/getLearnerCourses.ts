import { gql } from '~/graphql/gql/gql'

export const GET_LEARNER_COURSES = gql<'GetLearnerCourses'>`
  query GetLearnerCourses($userId: Int!) {
    getLearnerCourses(userId: $userId)
  }
`
