/*
 * Reverses LIKE_COMMENT and selects the same three fields, so both answers match.
 */
import { gql } from '~/graphql/gql/gql'

export const UNLIKE_COMMENT = gql<'UnlikeComment'>`
  mutation UnlikeComment($commentId: Int!) {
    unlikeComment(commentId: $commentId) {
      id
      totalLikes
      likedByMe
    }
  }
`
