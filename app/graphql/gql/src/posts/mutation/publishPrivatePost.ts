/*
 * Publishes a private post; its input type matches UPDATE_PRIVATE_POST_DRAFT, not the one that
 * PUBLISH_POST takes.
 */
import { gql } from '~/graphql/gql/gql'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'

export const PUBLISH_PRIVATE_POST = gql<'PublishPrivatePost'>`
  mutation PublishPrivatePost($input: UpdatePrivatePostInput!) {
    publishPrivatePost(input: $input) {
      ...postDetailsFields
    }
  }
  ${POST_DETAILS_FIELDS}
`
