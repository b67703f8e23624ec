import { gql } from '~/graphql/gql/gql'

export const ADD_CHAPTERS = gql<'AddChapters'>`
  mutation AddChapters($input: ChaptersInput!) {
    addChapters(input: $input)
  }
`
