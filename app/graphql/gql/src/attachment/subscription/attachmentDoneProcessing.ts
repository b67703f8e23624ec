import { gql } from '~/graphql/gql/gql'

export const ATTACHMENT_DONE_PROCESSING = gql<'AttachmentDoneProcessing'>`
  subscription AttachmentDoneProcessing($appId: Int!, $id: Int!) {
    attachmentDoneProcessing(appId: $appId, id: $id) {
      id
      typeSpecificProps
    }
  }
`
