/*
 * Fetches each user's response and check-in state together with the counts;
 * GET_POST_VIEWER_INPUT_COUNTS takes the same input but leaves the users out.
 */
import { gql } from '~/graphql/gql/gql'

export const GET_POST_VIEWER_INPUT_STATS = gql<'getPostViewerInputStats'>`
  query getPostViewerInputStats($input: ViewerInputStateInput!) {
    getPostViewerInputStats(input: $input) {
      id
      users {
        response
        checkedIn
        user {
          id
          status
          displayName
          email
          alias
        }
      }
      counts {
        all
        noResponse
        requestedStatus
      }
    }
  }
`
