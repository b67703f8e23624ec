import { gql } from '~/graphql/gql/gql'

/** Without the rows: the cache joins the answer to the feed that it holds for the same input. */
export const GET_HOMEFEED_HIGHLIGHTS = gql<'GetHomefeedHighlights'>`
  query GetHomefeedHighlights($input: GetListInput!) {
    getPostList(input: $input) {
      homefeedHighlights
    }
  }
`
