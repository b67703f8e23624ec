import { gql } from '~/graphql/gql/gql'
import { CHAT_MESSAGE_DETAILS_FIELDS } from '~/graphql/gql/src/chat/fragments/chatMessageDetailsFields'

export const CHAT_MESSAGE_SENT = gql<'ChatMessageSent'>`
  subscription ChatMessageSent($appId: Int, $roomId: Int) {
    chatMessageSent(appId: $appId, roomId: $roomId) {
      ...chatMessageDetailsFields
    }
  }
  ${CHAT_MESSAGE_DETAILS_FIELDS}
`
