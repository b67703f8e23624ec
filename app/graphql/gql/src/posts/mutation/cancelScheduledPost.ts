/*
 * Cancels a scheduled post by id; the full post returned includes scheduledDraft and scheduledTime
 * as they now stand.
 */
import { gql } from '~/graphql/gql/gql'
import { POST_DETAILS_FIELDS } from '~/graphql/gql/src/posts/fragments/postDetailsFields'

export const CANCEL_SCHEDULED_POST = gql<'CancelScheduledPost'>`
  mutation CancelScheduledPost($postId: Int!) {
    cancelScheduledPost(postId: $postId) {
      ...postDetailsFields
    }
  }
  ${POST_DETAILS_FIELDS}
`
