/*
 * Archives one post by id; the answer carries the full post, including its archived flag.
 */
import { gql } from '~/graphql/gql/gql'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'

export const ARCHIVE_POST = gql<'ArchivePost'>`
  mutation ArchivePost($postId: Int!) {
    archivePost(postId: $postId) {
      ...postDetailsFields
    }
  }
  ${POST_DETAILS_FIELDS}
`
