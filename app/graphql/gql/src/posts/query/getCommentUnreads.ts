/*
 * Fetches who has not read a comment: a total beside the listed users.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_COMMENT_UNREADS = gql<'GetCommentUnreads'>`
  query GetCommentUnreads($commentId: Int!) {
    getCommentUnreads(commentId: $commentId) {
      total
      unreads {
        id
        displayName
      }
    }
  }
`
