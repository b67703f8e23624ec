/*
 * Listens for comments published on one post and receives each whole, so no second query is needed
 * to show it.
 */
import { gql } from '~/graphql/gql/gql'
import { COMMENT_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/commentDetailsFields'

export const POST_COMMENT_PUBLISHED = gql<'PostCommentPublished'>`
  subscription PostCommentPublished($appId: Int!, $postId: Int!) {
    postCommentPublished(appId: $appId, postId: $postId) {
      ...commentDetailsFields
    }
  }
  ${COMMENT_DETAILS_FIELDS}
`
