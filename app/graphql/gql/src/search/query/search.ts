/*
 * Searches by type, page by page. The cursor is a separate optional variable, so a first request
 * can go without it.
 */
import { gql } from '~/graphql/gql/gql'

export const SEARCH = gql<'SearchWithPagination'>`
  query SearchWithPagination($input: SearchByTypeInput!, $cursor: SearchCursorInput) {
    searchWithPagination(input: $input, cursor: $cursor) {
      results {
        id
        type
        label
        typeSpecificProps
      }
      cursor {
        page
        hasMore
      }
    }
  }
`
