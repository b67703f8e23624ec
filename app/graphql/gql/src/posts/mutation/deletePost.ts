/*
 * Deletes a post by id and reads it back whole; isRecurringTemplateSaveType is nullable, so
 * callers may leave it out.
 */
import { gql } from '~/graphql/gql/gql'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'

export const DELETE_POST = gql<'DeletePost'>`
  mutation DeletePost($postId: Int!, $isRecurringTemplateSaveType: Boolean) {
    deletePost(postId: $postId, isRecurringTemplateSaveType: $isRecurringTemplateSaveType) {
      ...postDetailsFields
    }
  }
  ${POST_DETAILS_FIELDS}
`
