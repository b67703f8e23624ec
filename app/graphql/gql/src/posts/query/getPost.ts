/*
 * Loads one post by id with the same fields that the post mutations send back.
 */
import { gql } from '~/graphql/gql/gql'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'

export const GET_POST = gql<'GetPost'>`
  query GetPost($postId: Int!) {
    getPost(postId: $postId) {
      ...postDetailsFields
    }
  }
  ${POST_DETAILS_FIELDS}
`
