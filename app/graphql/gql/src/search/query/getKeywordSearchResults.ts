/*
 * Runs one keyword search over several kinds of things and returns the mixed hits with a paging
 * cursor. The hit type is derived from the generated query type, so it follows the selection
 * below.
 */
import type { GetKeywordSearchResultsQuery } from '~/graphql/gql/generated'
import { gql } from '~/graphql/gql/gql'
import { SVG_ICON } from '~/graphql/gql/src/icons/svgIcon'

/**
 * Strips null and undefined from the answer, so that `results` can be indexed for its element
 * type.
 */
type Answer = NonNullable<GetKeywordSearchResultsQuery['getKeywordSearchResults']>
/** A member, a room, a post, a collection or a plugin, told apart by `__typename`. */
export type KeywordHit = NonNullable<Answer['results']>[number]

/**
 * `__typename` must stay selected, since callers narrow a hit by it; a type without its own branch
 * would arrive with nothing else.
 */
export const GET_KEYWORD_SEARCH_RESULTS = gql<'GetKeywordSearchResults'>`
  query GetKeywordSearchResults($input: KeywordSearchInput!) {
    getKeywordSearchResults(input: $input) {
      results {
        __typename
        ... on User {
          id
          avatarSrc
          displayName
        }
        ... on Room {
          id
          name
          ${SVG_ICON}
          iconUrl
        }
        ... on Post {
          id
          content {
            id
            coverUrl
            title
          }
          room {
            id
            iconUrl
            name
            ${SVG_ICON}
          }
        }
        ... on Plugin {
          id
          label
          options
          typeSpecificProps
        }
        ... on Collection {
          id
          value
          iconUrl
          href
          ${SVG_ICON}
        }
      }
      cursor {
        page
        hasMore
      }
    }
  }
`
