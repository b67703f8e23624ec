/*
 * Fetches a translated post together with its comments in one request. Both fragments are needed
 * here, since post and comments spread different ones.
 */
import { gql } from '~/graphql/gql/gql'
import { COMMENT_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/commentDetailsFields'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'

export const GET_POST_LANGUAGE_TRANSLATION = gql<'GetPostLanguageTranslation'>`
  query GetPostLanguageTranslation($input: PostTranslationInput!) {
    getPostLanguageTranslation(input: $input) {
      post {
        ...postDetailsFields
      }
      comments {
        ...commentDetailsFields
      }
    }
  }
  ${POST_DETAILS_FIELDS}
  ${COMMENT_DETAILS_FIELDS}
`
