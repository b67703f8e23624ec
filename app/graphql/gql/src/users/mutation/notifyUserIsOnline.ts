/*
 * Reports a user as online within an app and reads back the activity entry with its timestamp.
 */
import { gql } from '~/graphql/gql/gql'

export const NOTIFY_USER_IS_ONLINE = gql<'NotifyUserIsOnline'>`
  mutation NotifyUserIsOnline($appId: Int!, $userId: Int!) {
    notifyUserIsOnline(appId: $appId, userId: $userId) {
      appId
      userId
      timestamp
      type
    }
  }
`
