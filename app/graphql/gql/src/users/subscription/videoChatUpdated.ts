/*
 * Listens for video chat changes; `userId` and `actionUser` are separate fields, and `userCount`
 * comes with the notice itself.
 */
import { gql } from '~/graphql/gql/gql'

export const VIDEO_CHAT_UPDATED = gql<'VideoChatUpdated'>`
  subscription VideoChatUpdated($appId: Int!, $userId: Int!) {
    videoChatUpdated(appId: $appId, userId: $userId) {
      id
      appId
      roomId
      userId
      userCount
      actionUser {
        id
        displayName
        avatarSrc
      }
      userAction
    }
  }
`
