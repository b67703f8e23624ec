import type { GetKeywordSearchResultsQuery } from '~/graphql/gql/generated'
import { gql } from '~/graphql/gql/gql'
import { SVG_ICON_FIELDS } from '~/graphql/gql/src/icons/fragments/svgIconFields'

type Answer = NonNullable<GetKeywordSearchResultsQuery['getKeywordSearchResults']>
/** A member, a room, a post, a collection or a plugin, told apart by `__typename`. */
export type KeywordHit = NonNullable<Answer['results']>[number]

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
          svgIcon {
            ...svgIconFields
          }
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
            svgIcon {
              ...svgIconFields
            }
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
          svgIcon {
            ...svgIconFields
          }
        }
      }
      cursor {
        page
        hasMore
      }
    }
  }
  ${SVG_ICON_FIELDS}
`
