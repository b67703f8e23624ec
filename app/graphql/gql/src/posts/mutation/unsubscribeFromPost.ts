/*
 * Reverses SUBSCRIBE_TO_POST; the whole post comes back, and its subscribed field holds the
 * resulting state.
 */
import { gql } from '~/graphql/gql/gql'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'

export const UNSUBSCRIBE_FROM_POST = gql<'UnsubscribeFromPost'>`
  mutation UnsubscribeFromPost($postId: Int!) {
    unsubscribeFromPost(postId: $postId) {
      ...postDetailsFields
    }
  }
  ${POST_DETAILS_FIELDS}
`
