/*
 * Fetches a page of results as plain values: `results` has no sub-selection, and the input may be
 * omitted.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_SEARCH_RESULTS = gql<'GetSearchResults'>`
  query GetSearchResults($input: SearchResultsInput) {
    getSearchResults(input: $input) {
      results
      cursor {
        page
        lastId
        hasMore
      }
    }
  }
`
