import { gql } from '~/graphql/gql/gql'

export const NOTIFY_USER_IS_TYPING_IN_ROOM = gql<'NotifyUserIsTypingInRoom'>`
  mutation NotifyUserIsTypingInRoom($roomId: Int!) {
    notifyUserIsTypingInRoom(roomId: $roomId) {
      appId
      roomId
      user {
        id
        displayName
      }
    }
  }
`
