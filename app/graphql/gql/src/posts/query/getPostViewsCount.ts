/*
 * Asks getPostViews for its total alone, leaving out the viewers.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_POST_VIEWS_COUNT = gql<'GetPostViewsCount'>`
  query GetPostViewsCount($postId: Int!) {
    getPostViews(postId: $postId) {
      total
    }
  }
`
