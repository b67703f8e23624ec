import { gql } from '~/graphql/gql/gql'

export const REMOVE_LINK_FROM_FAVORITES = gql<'RemoveLinkFromFavorites'>`
  mutation RemoveLinkFromFavorites($id: String!) {
    removeLinkFromFavorites(id: $id)
  }
`
