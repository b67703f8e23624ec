/*
 * Sets the chat inactivity time in minutes, a value that the notification settings mutation also
 * reads back.
 */
import { gql } from '~/graphql/gql/gql'

export const SET_USER_CHAT_INACTIVE_TIME_MINUTES = gql<'SetUserChatInactiveTimeMinutes'>`
  mutation SetUserChatInactiveTimeMinutes($input: UserChatInactiveTimeMinutesInput!) {
    setUserChatInactiveTimeMinutes(input: $input) {
      id
      chatInactiveTimeMinutes
    }
  }
`
