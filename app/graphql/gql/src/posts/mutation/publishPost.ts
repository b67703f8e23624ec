/*
 * Publishes a post from an UpdatePostInput, the same input type that UPDATE_POST_DRAFT takes, and
 * returns it whole.
 */
import { gql } from '~/graphql/gql/gql'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'

export const PUBLISH_POST = gql<'PublishPost'>`
  mutation PublishPost($input: UpdatePostInput!) {
    publishPost(input: $input) {
      ...postDetailsFields
    }
  }
  ${POST_DETAILS_FIELDS}
`
