import { gql } from '~/graphql/gql/gql'

export const MARK_ALL_CHAT_MESSAGES_READ = gql<'MarkAllChatMessagesRead'>`
  mutation MarkAllChatMessagesRead($roomId: Int!) {
    markAllChatMessagesRead(roomId: $roomId)
  }
`
