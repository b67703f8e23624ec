import { gql } from '~/graphql/gql/gql'

/** Past the cache: there it would take the place of the feed with its rows and pages. */
export const GET_HOMEFEED_HIGHLIGHTS = gql<'GetHomefeedHighlights'>`
  query GetHomefeedHighlights($input: GetListInput!) {
    getPostList(input: $input) {
      homefeedHighlights
    }
  }
`
