import { gql } from '~/graphql/gql/gql'

export const ADD_TO_BLACKLIST = gql<'AddToBlacklist'>`
  mutation AddToBlacklist($text: String!) {
    addToBlacklist(text: $text) {
      id
      text
      type
      deleted
    }
  }
`
