import { useQuery } from '@apollo/client/react'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { getStatsInput, type StatsOfAnswers, WHOLE_COUNTS, WHOLE_STATS, wholeCountsContext } from './viewerInputStats'

/**
 * How many have answered a post, without the list of them, which may be long. It follows what `readStatsAgain` reads, and
 * the list where somebody opens that.
 */
export function usePostViewerInputCounts(asked: StatsOfAnswers) {
  const { stringifyJSON } = useStringifyJSON()
  const variables = { input: getStatsInput(asked, stringifyJSON) }
  const { loading, data } = useQuery(WHOLE_COUNTS, {
    variables,
    fetchPolicy: 'cache-and-network',
    context: wholeCountsContext,
  })
  const listed = useQuery(WHOLE_STATS, { variables, fetchPolicy: 'cache-only' }).data?.getPostViewerInputStats
  const counted = data?.countsAlone
  const isListNewer = !!listed && !(counted && counted.askedAt > listed.askedAt)
  return { loading, data: (isListNewer ? listed : counted)?.counts ?? undefined }
}
