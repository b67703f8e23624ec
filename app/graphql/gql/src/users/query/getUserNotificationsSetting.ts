/*
 * Reads a user's mail and push settings, both the global ones and those by name in
 * `detailSettings`.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_USER_NOTIFICATIONS_SETTING = gql<'GetUserNotificationSettings'>`
  query GetUserNotificationSettings($userId: Int!) {
    getUserNotificationSettings(userId: $userId) {
      id
      globalEmail
      globalPush
      detailSettings {
        name
        email
        push
      }
      chatInactiveTimeMinutes
    }
  }
`
