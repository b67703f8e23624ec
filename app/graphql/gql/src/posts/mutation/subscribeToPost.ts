/*
 * Subscribes to one post by id; the whole post in the answer carries the subscribed flag.
 */
import { gql } from '~/graphql/gql/gql'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'

export const SUBSCRIBE_TO_POST = gql<'SubscribeToPost'>`
  mutation SubscribeToPost($postId: Int!) {
    subscribeToPost(postId: $postId) {
      ...postDetailsFields
    }
  }
  ${POST_DETAILS_FIELDS}
`
