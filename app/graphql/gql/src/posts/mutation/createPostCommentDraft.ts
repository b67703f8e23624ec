/*
 * Creates a comment draft from a CreateCommentInput; the id in the answer is what later calls can
 * refer to.
 */
import { gql } from '~/graphql/gql/gql'
import { COMMENT_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/commentDetailsFields'

export const CREATE_POST_COMMENT_DRAFT = gql<'CreatePostCommentDraft'>`
  mutation CreatePostCommentDraft($input: CreateCommentInput!) {
    createPostCommentDraft(input: $input) {
      ...commentDetailsFields
    }
  }
  ${COMMENT_DETAILS_FIELDS}
`
