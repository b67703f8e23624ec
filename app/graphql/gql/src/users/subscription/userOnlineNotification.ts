/*
 * Listens for online notices for one app and user, with the type, time and device of the activity.
 */
import { gql } from '~/graphql/gql/gql'

export const USER_ONLINE_NOTIFICATION = gql<'UserOnlineNotification'>`
  subscription UserOnlineNotification($appId: Int!, $userId: Int!) {
    userOnlineNotification(appId: $appId, userId: $userId) {
      appId
      userId
      type
      timestamp
      device
    }
  }
`
