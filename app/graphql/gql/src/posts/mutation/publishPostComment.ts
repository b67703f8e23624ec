/*
 * Publishes a comment; it takes the same input type as SAVE_POST_COMMENT_DRAFT, so one input shape
 * serves both calls.
 */
import { gql } from '~/graphql/gql/gql'
import { COMMENT_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/commentDetailsFields'

export const PUBLISH_POST_COMMENT = gql<'PublishPostComment'>`
  mutation PublishPostComment($input: UpdateCommentInput!) {
    publishPostComment(input: $input) {
      ...commentDetailsFields
    }
  }
  ${COMMENT_DETAILS_FIELDS}
`
