import { gql } from '~/graphql/gql/gql'
import { ATTACHMENT_DETAILS_FIELDS } from '../fragments/attachmentDetailsFields'

export const GET_ATTACHMENT = gql<'GetAttachment'>`
  ${ATTACHMENT_DETAILS_FIELDS}
  query GetAttachment($attachmentId: Int!) {
    getAttachment(attachmentId: $attachmentId) {
      ...attachmentDetailsFields
    }
  }
`
