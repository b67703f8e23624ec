import { gql } from '~/graphql/gql/gql'

export const GET_SUBTITLES = gql<'GetSubtitles'>`
  query GetSubtitles($attachmentId: Int!) {
    getSubtitles(attachmentId: $attachmentId)
  }
`
