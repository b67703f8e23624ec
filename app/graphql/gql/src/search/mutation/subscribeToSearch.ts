/*
 * Subscribes to a search and reads back its `searchValue` rather than its `params`.
 */
import { gql } from '~/graphql/gql/gql'

export const SUBSCRIBE_TO_SEARCH = gql<'SubscribeToSearch'>`
  mutation SubscribeToSearch($input: SavedSearchInput!) {
    subscribeToSearch(input: $input) {
      id
      name
      searchValue
      subscribed
    }
  }
`
