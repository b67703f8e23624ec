/*
 * Loads comments in pages: the cursor gives page and lastId for the next request, and hasMore
 * tells whether one is needed.
 */
import { gql } from '~/graphql/gql/gql'
import { COMMENT_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/commentDetailsFields'

export const GET_POST_COMMENTS = gql<'GetPostCommentsPaginated'>`
  query GetPostCommentsPaginated($input: GetPostCommentsInput!) {
    getPostCommentsPaginated(input: $input) {
      comments {
        ...commentDetailsFields
      }
      cursor {
        page
        lastId
        hasMore
      }
    }
  }
  ${COMMENT_DETAILS_FIELDS}
`
