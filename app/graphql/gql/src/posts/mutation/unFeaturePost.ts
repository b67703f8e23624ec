/*
 * Reverses FEATURE_POST for a post id, with the featured flag inside the whole post returned.
 */
import { gql } from '~/graphql/gql/gql'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'

export const UN_FEATURE_POST = gql<'UnFeaturePost'>`
  mutation UnFeaturePost($postId: Int!) {
    unFeaturePost(postId: $postId) {
      ...postDetailsFields
    }
  }
  ${POST_DETAILS_FIELDS}
`
