/*
 * Ends a search subscription; `id` and `subscribed` suffice to update a cached entry.
 */
import { gql } from '~/graphql/gql/gql'

export const UNSUBSCRIBE_FROM_SEARCH = gql<'UnsubscribeFromSearch'>`
  mutation UnsubscribeFromSearch($input: SavedSearchInput!) {
    unsubscribeFromSearch(input: $input) {
      id
      subscribed
    }
  }
`
