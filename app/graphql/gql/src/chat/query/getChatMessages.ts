import { gql } from '~/graphql/gql/gql'
import { CHAT_MESSAGE_DETAILS_FIELDS } from '~/graphql/gql/src/chat/fragments/chatMessageDetailsFields'

/** Asks for the newest page of a chat. */
export const newestMessages = (roomId: number) => ({ roomId, pageSize: 50 })

export const GET_CHAT_MESSAGES = gql<'GetChatMessages'>`
  query GetChatMessages($roomId: Int!, $pageSize: Int, $cursor: CursorInput) {
    getChatMessages(roomId: $roomId, pageSize: $pageSize, cursor: $cursor) {
      messages {
        ...chatMessageDetailsFields
      }
      cursor {
        page
        lastId
        hasMore
      }
    }
  }
  ${CHAT_MESSAGE_DETAILS_FIELDS}
`
