/*
 * Lists the users who liked a comment, without a cursor for paging.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_COMMENT_LIKES = gql<'GetCommentLikes'>`
  query GetCommentLikes($commentId: Int!) {
    getCommentLikes(commentId: $commentId) {
      id
      displayName
      avatarSrc
    }
  }
`
