import { gql } from '~/graphql/gql/gql'

export const ATTACHMENT_DETAILS_FIELDS = gql<'attachmentDetailsFields'>`
  fragment attachmentDetailsFields on Attachment {
    appId
    id
    name
    url
    note
    size
    extension
    thumbnailUrl
    type
    typeSpecificProps
    visible
    required
    draft
    inline
  }
`
