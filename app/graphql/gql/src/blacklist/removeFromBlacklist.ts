import { gql } from '~/graphql/gql/gql'

export const REMOVE_FROM_BLACKLIST = gql<'RemoveFromBlacklist'>`
  mutation RemoveFromBlacklist($id: Int!) {
    removeFromBlacklist(id: $id) {
      id
      deleted
    }
  }
`
