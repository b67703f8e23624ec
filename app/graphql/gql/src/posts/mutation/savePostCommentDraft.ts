/*
 * Saves changes to a comment draft and returns the whole comment, whose draft field tells its
 * state.
 */
import { gql } from '~/graphql/gql/gql'
import { COMMENT_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/commentDetailsFields'

export const SAVE_POST_COMMENT_DRAFT = gql<'SavePostCommentDraft'>`
  mutation SavePostCommentDraft($input: UpdateCommentInput!) {
    savePostCommentDraft(input: $input) {
      ...commentDetailsFields
    }
  }
  ${COMMENT_DETAILS_FIELDS}
`
