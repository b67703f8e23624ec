import { gql } from '~/graphql/gql/gql'

export const GET_CHAPTERS = gql<'GetChapters'>`
  query GetChapters($attachmentId: Int!) {
    getChapters(attachmentId: $attachmentId) {
      chapters {
        label
        time
      }
      type
    }
  }
`
