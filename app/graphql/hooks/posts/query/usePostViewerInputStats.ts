import type { WatchQueryFetchPolicy } from '@apollo/client'
import { useQuery } from '@apollo/client/react'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { getStatsInput, type StatsOfAnswers, wholeStats } from './viewerInputStats'

/** What readers have answered to a post. It follows what `readStatsAgain` reads; that is no `loading`, and no `error`. */
export function usePostViewerInputStats(asked: StatsOfAnswers, fetchPolicy: WatchQueryFetchPolicy = 'cache-first') {
  const { stringifyJSON } = useStringifyJSON()
  const { loading, error, data, refetch } = useQuery(wholeStats.query, {
    variables: { input: getStatsInput(asked, stringifyJSON) },
    fetchPolicy,
    context: wholeStats.context,
  })
  return { loading, error, data: data?.getPostViewerInputStats ?? undefined, refetch }
}
