import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { getStatsInput, type StatsOfAnswers, WHOLE_STATS, wholeStatsContext } from './viewerInputStats'

/** What readers have answered to a post. It follows what `readStatsAgain` reads; that is no `loading`, and no `error`. */
export function usePostViewerInputStats(asked: StatsOfAnswers, fetchPolicy: WatchQueryFetchPolicy = 'cache-first') {
  const { stringifyJSON } = useStringifyJSON()
  const { loading, error, data, refetch } = useQuery(WHOLE_STATS, {
    variables: { input: getStatsInput(asked, stringifyJSON) },
    fetchPolicy,
    context: wholeStatsContext,
  })
  return { loading, error, data: data?.getPostViewerInputStats ?? undefined, refetch }
}
