/*
 * Fetches who viewed a comment and when.
 */
import { gql } from '~/graphql/gql/gql'

/**
 * The operation is named GetCommentReads, so match on that name, not on the constant's.
 */
export const GET_COMMENT_VIEWS = gql<'GetCommentReads'>`
  query GetCommentReads($commentId: Int!) {
    getCommentViews(commentId: $commentId) {
      total
      views {
        user {
          id
          displayName
        }
        timestamp
        sinceEdit
      }
    }
  }
`
