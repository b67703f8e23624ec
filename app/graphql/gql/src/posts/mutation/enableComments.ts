/*
 * Counterpart of DISABLE_COMMENTS: same argument and same whole-post answer, where
 * prohibitComments shows the result.
 */
import { gql } from '~/graphql/gql/gql'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'

export const ENABLE_COMMENTS = gql<'EnableComments'>`
  mutation EnableComments($postId: Int!) {
    enableComments(postId: $postId) {
      ...postDetailsFields
    }
  }
  ${POST_DETAILS_FIELDS}
`
