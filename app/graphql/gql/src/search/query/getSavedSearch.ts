/*
 * Looks up one saved search by input; the fragment's definition has to travel in the same
 * document.
 */
import { gql } from '~/graphql/gql/gql'
import { SAVED_SEARCH_FIELDS } from '../fragments/savedSearchFields'

export const GET_SAVED_SEARCH = gql<'GetSavedSearch'>`
  query GetSavedSearch($input: SavedSearchInput!) {
    getSavedSearch(input: $input) {
      ...savedSearchFields
    }
  }
  ${SAVED_SEARCH_FIELDS}
`
