/*
 * Updates a private post draft; PUBLISH_PRIVATE_POST takes the same input type and returns the
 * same whole-post fields.
 */
import { gql } from '~/graphql/gql/gql'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'

export const UPDATE_PRIVATE_POST_DRAFT = gql<'UpdatePrivatePostDraft'>`
  mutation UpdatePrivatePostDraft($input: UpdatePrivatePostInput!) {
    updatePrivatePostDraft(input: $input) {
      ...postDetailsFields
    }
  }
  ${POST_DETAILS_FIELDS}
`
