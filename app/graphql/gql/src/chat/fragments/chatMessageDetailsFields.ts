import { gql } from '~/graphql/gql/gql'
import { ATTACHMENT_DETAILS_FIELDS } from '~/graphql/gql/src/attachment/fragments/attachmentDetailsFields'

/** A whole message. */
export const CHAT_MESSAGE_DETAILS_FIELDS = gql<'chatMessageDetailsFields'>`
  fragment chatMessageDetailsFields on ChatMessage {
    id
    appId
    uuid
    timestamp
    editedTimestamp
    content
    attachments {
      ...attachmentDetailsFields
    }
    user {
      id
      avatarSrc
      displayName
    }
    roomId
    deleted
    unsent
  }
  ${ATTACHMENT_DETAILS_FIELDS}
`
