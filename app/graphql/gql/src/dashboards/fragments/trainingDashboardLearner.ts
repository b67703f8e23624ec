import { gql } from '~/graphql/gql/gql'

export const TRAINING_DASHBOARD_LEARNER = gql<'trainingDashboardLearner'>`
  fragment trainingDashboardLearner on User {
    id
    avatarSrc
    alias
    displayName
    username
  }
`
