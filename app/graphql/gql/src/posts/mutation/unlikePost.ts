/*
 * Reverses LIKE_POST, with the same small selection in its answer.
 */
import { gql } from '~/graphql/gql/gql'

export const UNLIKE_POST = gql<'UnlikePost'>`
  mutation UnlikePost($postId: Int!) {
    unlikePost(postId: $postId) {
      id
      totalLikes
      likedByMe
    }
  }
`
