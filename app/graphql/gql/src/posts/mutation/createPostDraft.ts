/*
 * Creates a post draft and returns it whole, including the id that the server gave it.
 */
import { gql } from '~/graphql/gql/gql'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'

export const CREATE_POST_DRAFT = gql<'CreatePostDraft'>`
  mutation CreatePostDraft($input: CreatePostInput!) {
    createPostDraft(input: $input) {
      ...postDetailsFields
    }
  }
  ${POST_DETAILS_FIELDS}
`
