/*
 * Listens for one post being published and receives it whole, with the same fields that GET_POST
 * loads.
 */
import { gql } from '~/graphql/gql/gql'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'

export const POST_PUBLISHED = gql<'PostPublished'>`
  subscription PostPublished($appId: Int!, $postId: Int!) {
    postPublished(appId: $appId, postId: $postId) {
      ...postDetailsFields
    }
  }
  ${POST_DETAILS_FIELDS}
`
