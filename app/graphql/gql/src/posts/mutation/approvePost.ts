/*
 * Approves a post by id and reads the whole post back in the same answer.
 */
import { gql } from '~/graphql/gql/gql'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'

export const APPROVE_POST = gql<'ApprovePost'>`
  mutation ApprovePost($postId: Int!) {
    approvePost(postId: $postId) {
      ...postDetailsFields
    }
  }
  ${POST_DETAILS_FIELDS}
`
