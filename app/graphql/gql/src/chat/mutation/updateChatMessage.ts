import { gql } from '~/graphql/gql/gql'

export const UPDATE_CHAT_MESSAGE = gql<'UpdateChatMessage'>`
  mutation UpdateChatMessage($input: UpdateChatMessageInput!) {
    updateChatMessage(input: $input) {
      id
      appId
      content
      editedTimestamp
      roomId
    }
  }
`
