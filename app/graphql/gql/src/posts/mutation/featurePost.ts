/*
 * Features a post by id; the featured flag returns as part of the whole post.
 */
import { gql } from '~/graphql/gql/gql'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'

export const FEATURE_POST = gql<'FeaturePost'>`
  mutation FeaturePost($postId: Int!) {
    featurePost(postId: $postId) {
      ...postDetailsFields
    }
  }
  ${POST_DETAILS_FIELDS}
`
