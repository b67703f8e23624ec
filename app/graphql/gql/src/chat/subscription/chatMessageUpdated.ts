import { gql } from '~/graphql/gql/gql'

export const CHAT_MESSAGE_UPDATED = gql<'ChatMessageUpdated'>`
  subscription ChatMessageUpdated($appId: Int, $roomId: Int) {
    chatMessageUpdated(appId: $appId, roomId: $roomId) {
      id
      appId
      content
      editedTimestamp
      roomId
      deleted
    }
  }
`
