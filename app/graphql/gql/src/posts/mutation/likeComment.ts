/*
 * Likes a comment, fetching just the like fields and the id.
 */
import { gql } from '~/graphql/gql/gql'

export const LIKE_COMMENT = gql<'LikeComment'>`
  mutation LikeComment($commentId: Int!) {
    likeComment(commentId: $commentId) {
      id
      totalLikes
      likedByMe
    }
  }
`
