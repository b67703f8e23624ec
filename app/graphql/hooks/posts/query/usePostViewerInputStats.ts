import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import type { getPostViewerInputStatsQuery } from '~/graphql/gql/generated'
import { GET_POST_VIEWER_INPUT_STATS } from '~/graphql/gql/src/posts/query/getPostViewerInputStats'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { getStatsInput, type StatsOfAnswers } from './viewerInputStats'

export type ViewerInputStats = NonNullable<getPostViewerInputStatsQuery['getPostViewerInputStats']>
/** A member, and what they have answered. */
export type ViewerInputStatsUser = NonNullable<ViewerInputStats['users']>[number]

/** What readers have answered to a post. */
export function usePostViewerInputStats(asked: StatsOfAnswers, fetchPolicy: WatchQueryFetchPolicy = 'cache-first') {
  const { stringifyJSON } = useStringifyJSON()
  const { loading, error, data } = useQuery(GET_POST_VIEWER_INPUT_STATS, {
    variables: { input: getStatsInput(asked, stringifyJSON) },
    fetchPolicy,
  })
  return { loading, error, data: data?.getPostViewerInputStats ?? undefined }
}
