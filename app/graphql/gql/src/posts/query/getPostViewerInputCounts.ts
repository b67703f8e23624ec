/*
 * Fetches viewer input counts without the user list.
 */
import { gql } from '~/graphql/gql/gql'

/**
 * The alias renames the result key: read countsAlone, not getPostViewerInputStats.
 */
export const GET_POST_VIEWER_INPUT_COUNTS = gql<'GetPostViewerInputCounts'>`
  query GetPostViewerInputCounts($input: ViewerInputStateInput!) {
    countsAlone: getPostViewerInputStats(input: $input) {
      id
      counts {
        all
        noResponse
        requestedStatus
      }
    }
  }
`
