/*
 * Likes a post, fetching the like state instead of the whole post.
 */
import { gql } from '~/graphql/gql/gql'

export const LIKE_POST = gql<'LikePost'>`
  mutation LikePost($postId: Int!) {
    likePost(postId: $postId) {
      id
      totalLikes
      likedByMe
    }
  }
`
