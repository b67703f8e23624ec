/*
 * Creates a private post draft from its own input type, yet reads back the same fields as other
 * posts.
 */
import { gql } from '~/graphql/gql/gql'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'

export const CREATE_PRIVATE_POST_DRAFT = gql<'CreatePrivatePostDraft'>`
  mutation CreatePrivatePostDraft($input: CreatePrivatePostInput!) {
    createPrivatePostDraft(input: $input) {
      ...postDetailsFields
    }
  }
  ${POST_DETAILS_FIELDS}
`
