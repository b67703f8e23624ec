import { gql } from '~/graphql/gql/gql'

export const UPDATE_CHAPTERS = gql<'UpdateChapters'>`
  mutation UpdateChapters($input: ChaptersInput!) {
    updateChapters(input: $input)
  }
`
