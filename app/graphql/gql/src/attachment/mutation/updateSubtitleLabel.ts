import { gql } from '~/graphql/gql/gql'

export const UPDATE_SUBTITLE_LABEL = gql<'UpdateSubtitleLabel'>`
  mutation UpdateSubtitleLabel($input: UpdateSubtitleInput!) {
    updateSubtitleLabel(input: $input)
  }
`
