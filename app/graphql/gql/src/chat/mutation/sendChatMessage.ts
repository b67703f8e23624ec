import { gql } from '~/graphql/gql/gql'
import { CHAT_MESSAGE_DETAILS_FIELDS } from '~/graphql/gql/src/chat/fragments/chatMessageDetailsFields'

export const SEND_CHAT_MESSAGE = gql<'SendChatMessage'>`
  mutation SendChatMessage($input: SendChatMessageInput!) {
    sendChatMessage(input: $input) {
      ...chatMessageDetailsFields
    }
  }
  ${CHAT_MESSAGE_DETAILS_FIELDS}
`
