import { gql } from '~/graphql/gql/gql'

export const ADD_LINK_TO_FAVORITES = gql<'AddLinkToFavorites'>`
  mutation AddLinkToFavorites($id: String!) {
    addLinkToFavorites(id: $id)
  }
`
