import { useQuery } from '@apollo/client/react'
import { useStringifyJSON } from '~/graphql/polyfill/useStringifyJSON'
import { getStatsInput, type StatsOfAnswers, wholeCounts, wholeStats } from './viewerInputStats'

/**
 * How many have answered a post, without the list of them, which may be long. It follows what `readStatsAgain` reads, and
 * the list where somebody opens that.
 */
export function usePostViewerInputCounts(asked: StatsOfAnswers) {
  const { stringifyJSON } = useStringifyJSON()
  const variables = { input: getStatsInput(asked, stringifyJSON) }
  const { loading, data } = useQuery(wholeCounts.query, {
    variables,
    fetchPolicy: 'cache-and-network',
    context: wholeCounts.context,
  })
  const listed = useQuery(wholeStats.query, { variables, fetchPolicy: 'cache-only' }).data?.getPostViewerInputStats
  const counted = data?.countsAlone
  const isListNewer = !!listed && !(counted && counted.askedAt > listed.askedAt)
  return { loading, data: (isListNewer ? listed : counted)?.counts ?? undefined }
}
