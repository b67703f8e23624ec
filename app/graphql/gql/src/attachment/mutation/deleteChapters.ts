import { gql } from '~/graphql/gql/gql'

export const DELETE_CHAPTERS = gql<'DeleteChapters'>`
  mutation DeleteChapters($attachmentId: Int!) {
    deleteChapters(attachmentId: $attachmentId)
  }
`
