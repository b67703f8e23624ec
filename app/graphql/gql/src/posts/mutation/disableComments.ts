/*
 * Turns comments off for one post; the new state comes back as prohibitComments in the whole post.
 */
import { gql } from '~/graphql/gql/gql'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'

export const DISABLE_COMMENTS = gql<'DisableComments'>`
  mutation DisableComments($postId: Int!) {
    disableComments(postId: $postId) {
      ...postDetailsFields
    }
  }
  ${POST_DETAILS_FIELDS}
`
