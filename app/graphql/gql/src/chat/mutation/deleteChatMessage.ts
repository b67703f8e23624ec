import { gql } from '~/graphql/gql/gql'

export const DELETE_CHAT_MESSAGE = gql<'DeleteChatMessage'>`
  mutation DeleteChatMessage($chatMessageId: Int!) {
    deleteChatMessage(chatMessageId: $chatMessageId) {
      id
      deleted
      appId
      roomId
    }
  }
`
