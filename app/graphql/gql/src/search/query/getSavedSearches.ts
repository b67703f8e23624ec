/*
 * Lists saved searches with the same fields as `savedSearchFields`, written out here.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_SAVED_SEARCHES = gql<'GetSavedSearches'>`
  query GetSavedSearches {
    getSavedSearches {
      id
      name
      params
      subscribed
      typeSpecificProps
    }
  }
`
