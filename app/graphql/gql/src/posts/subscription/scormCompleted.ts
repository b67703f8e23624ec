/*
 * Listens for SCORM completion on one post; the event carries identifiers only.
 */
import { gql } from '~/graphql/gql/gql'

export const SCORM_COMPLETED = gql<'ScormCompleted'>`
  subscription ScormCompleted($appId: Int!, $postId: Int!) {
    scormCompleted(appId: $appId, postId: $postId) {
      appId
      postId
    }
  }
`
