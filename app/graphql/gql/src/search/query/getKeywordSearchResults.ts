import type { GetKeywordSearchResultsQuery } from '~/graphql/gql/generated'
import { gql } from '~/graphql/gql/gql'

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
            backgroundColor
            color
            name
            secondaryColor
            spin
            type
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
              backgroundColor
              color
              name
              secondaryColor
              spin
              type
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
            name
            color
            secondaryColor
            backgroundColor
            spin
            type
          }
        }
      }
      cursor {
        page
        hasMore
      }
    }
  }
`
