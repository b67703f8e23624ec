import { gql } from '~/graphql/gql/gql'

export const DELETE_SUBTITLE = gql<'DeleteSubtitle'>`
  mutation DeleteSubtitle($input: UpdateSubtitleInput!) {
    deleteSubtitle(input: $input)
  }
`
