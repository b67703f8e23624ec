/*
 * Sends one activity input and selects the app, user, time and type of the answer.
 */
import { gql } from '~/graphql/gql/gql'

export const UPDATE_USERS_ACTIVITY = gql<'UpdateUsersActivity'>`
  mutation UpdateUsersActivity($input: UpdateUsersActivityInput!) {
    updateUsersActivity(input: $input) {
      appId
      userId
      timestamp
      type
    }
  }
`
