/*
 * Reverses BOOKMARK_POST; the answer has the same shape, so one handler can read bookmarked from
 * either.
 */
import { gql } from '~/graphql/gql/gql'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'

export const UN_BOOKMARK_POST = gql<'UnBookmarkPost'>`
  mutation UnBookmarkPost($postId: Int!) {
    unBookmarkPost(postId: $postId) {
      ...postDetailsFields
    }
  }
  ${POST_DETAILS_FIELDS}
`
