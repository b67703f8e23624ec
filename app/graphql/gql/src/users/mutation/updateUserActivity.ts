/*
 * Records a user's activity in an app and returns the same four fields as `NOTIFY_USER_IS_ONLINE`.
 */
import { gql } from '~/graphql/gql/gql'

export const UPDATE_USER_ACTIVITY = gql<'UpdateUserActivity'>`
  mutation UpdateUserActivity($appId: Int!, $userId: Int!, $input: UpdateUserActivityInput!) {
    updateUserActivity(appId: $appId, userId: $userId, input: $input) {
      appId
      userId
      timestamp
      type
    }
  }
`
