/*
 * Deletes a comment by id; the answer is still a whole comment, with its deleted flag and
 * parentId.
 */
import { gql } from '~/graphql/gql/gql'
import { COMMENT_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/commentDetailsFields'

export const DELETE_POST_COMMENT = gql<'DeletePostComment'>`
  mutation DeletePostComment($commentId: Int!) {
    deletePostComment(commentId: $commentId) {
      ...commentDetailsFields
    }
  }
  ${COMMENT_DETAILS_FIELDS}
`
