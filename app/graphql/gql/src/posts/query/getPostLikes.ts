/*
 * Lists the users who liked a post, without a cursor for paging.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_POST_LIKES = gql<'GetPostLikes'>`
  query GetPostLikes($postId: Int!) {
    getPostLikes(postId: $postId) {
      id
      displayName
      avatarSrc
    }
  }
`
