/*
 * Bookmarks a post by id and selects the whole post, so bookmarked comes back with it.
 */
import { gql } from '~/graphql/gql/gql'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'

export const BOOKMARK_POST = gql<'BookmarkPost'>`
  mutation BookmarkPost($postId: Int!) {
    bookmarkPost(postId: $postId) {
      ...postDetailsFields
    }
  }
  ${POST_DETAILS_FIELDS}
`
