/*
 * Changes one notification setting but reads back the global switches and every detail entry, so
 * the cached settings stay consistent.
 */
import { gql } from '~/graphql/gql/gql'

export const SET_USER_NOTIFICATION_SETTING = gql<'SetUserNotificationSetting'>`
  mutation SetUserNotificationSetting($input: UserNotificationSettingInput!) {
    setUserNotificationSetting(input: $input) {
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
