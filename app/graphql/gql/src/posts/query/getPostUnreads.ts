/*
 * Fetches who has not read a post, as a total and users.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_POST_UNREADS = gql<'GetPostUnreads'>`
  query GetPostUnreads($postId: Int!) {
    getPostUnreads(postId: $postId) {
      total
      unreads {
        id
        displayName
      }
    }
  }
`
