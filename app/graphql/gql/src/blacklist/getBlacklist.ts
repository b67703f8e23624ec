import { gql } from '~/graphql/gql/gql'

export const GET_BLACKLIST = gql<'GetBlacklist'>`
  query GetBlacklist {
    getBlacklist {
      id
      text
      type
      deleted
    }
  }
`
