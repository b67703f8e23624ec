import { gql } from '~/graphql/gql/gql'

export const USER_IS_TYPING_IN_ROOM = gql<'UserIsTypingInRoom'>`
  subscription UserIsTypingInRoom($appId: Int, $roomId: Int!) {
    userIsTypingInRoom(appId: $appId, roomId: $roomId) {
      appId
      roomId
      user {
        id
        displayName
      }
    }
  }
`
