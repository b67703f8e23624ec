/*
 * Reverses ARCHIVE_POST for one post id and selects the same whole-post fields, archived among
 * them.
 */
import { gql } from '~/graphql/gql/gql'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'

export const UN_ARCHIVE_POST = gql<'UnArchivePost'>`
  mutation UnArchivePost($postId: Int!) {
    unArchivePost(postId: $postId) {
      ...postDetailsFields
    }
  }
  ${POST_DETAILS_FIELDS}
`
