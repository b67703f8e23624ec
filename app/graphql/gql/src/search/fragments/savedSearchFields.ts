/*
 * Names the fields that `GET_SAVED_SEARCH` reads of a saved search.
 */
import { gql } from '~/graphql/gql/gql'

export const SAVED_SEARCH_FIELDS = gql<'savedSearchFields'>`
  fragment savedSearchFields on SavedSearch {
    id
    name
    params
    subscribed
    typeSpecificProps
  }
`
