/*
 * Fetches a post's views: the total, then a user, timestamp and sinceEdit per view.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_POST_VIEWS = gql<'GetPostViews'>`
  query GetPostViews($postId: Int!) {
    getPostViews(postId: $postId) {
      total
      views {
        user {
          id
          displayName
        }
        timestamp
        sinceEdit
      }
    }
  }
`
