/*
 * Updates a post draft without publishing it; PUBLISH_POST accepts the same input type for the
 * final step.
 */
import { gql } from '~/graphql/gql/gql'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'

export const UPDATE_POST_DRAFT = gql<'UpdatePostDraft'>`
  mutation UpdatePostDraft($input: UpdatePostInput!) {
    updatePostDraft(input: $input) {
      ...postDetailsFields
    }
  }
  ${POST_DETAILS_FIELDS}
`
