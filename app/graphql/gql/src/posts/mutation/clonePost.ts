/*
 * Clones the post with the given id and selects whole-post fields on the result.
 */
import { gql } from '~/graphql/gql/gql'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'

export const CLONE_POST = gql<'ClonePost'>`
  mutation ClonePost($postId: Int!) {
    clonePost(postId: $postId) {
      ...postDetailsFields
    }
  }
  ${POST_DETAILS_FIELDS}
`
