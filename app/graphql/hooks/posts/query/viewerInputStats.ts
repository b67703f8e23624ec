import type { ApolloClient } from '@apollo/client'
import { uniq, uniqBy } from 'es-toolkit/array'
import { asWhole } from '~/graphql/client/wholeAnswerLink'
import type { getPostViewerInputStatsQuery, getPostViewerInputStatsQueryVariables } from '~/graphql/gql/generated'
import { GET_POST } from '~/graphql/gql/src/posts/query/getPost'
import { GET_POST_VIEWER_INPUT_COUNTS } from '~/graphql/gql/src/posts/query/getPostViewerInputCounts'
import { GET_POST_VIEWER_INPUT_STATS } from '~/graphql/gql/src/posts/query/getPostViewerInputStats'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { readHighlightsAgain } from './readHighlightsAgain'

/** An answer, or one of "all", "checked_in", "no_response" and "completed". Numbers and texts are different answers. */
export type ResponseFilter = string | number

export interface StatsOfAnswers {
  postId: number
  responseFilter?: ResponseFilter | null
  searchQuery?: string
}

/** What members have answered to a post, as the server knew it after `askedAt`. */
export type ViewerInputStats = NonNullable<getPostViewerInputStatsQuery['getPostViewerInputStats']> & {
  askedAt: number
}
/** A member, and what they have answered. */
export type ViewerInputStatsUser = NonNullable<ViewerInputStats['users']>[number]

/** Nobody pages through the statistics. */
export const wholeStats = asWhole(GET_POST_VIEWER_INPUT_STATS)
/** How many there are alone, for whoever only opens the post. The cache holds them apart, by their alias. */
export const wholeCounts = asWhole(GET_POST_VIEWER_INPUT_COUNTS)

/** The input of every request for a post's answers: two that ask the same share one answer. */
export const getStatsInput = (
  { postId, responseFilter, searchQuery }: StatsOfAnswers,
  stringifyJSON: (value: unknown) => unknown,
) => ({
  postId,
  responseFilter: stringifyJSON(responseFilter),
  ...(searchQuery && { searchQuery }),
})

/** Reads anew what is on screen of these posts' answers. What can't be read stays as it is. */
async function readShown(client: ApolloClient, postIds: Set<number>) {
  const shown = [...client.getObservableQueries()].flatMap(({ queryName, variables: asked, options }) => {
    const { query, context, fetchPolicy } = options
    const variables = asked as getPostViewerInputStatsQueryVariables
    const isStatistic = query === wholeStats.query || query === wholeCounts.query
    return isStatistic && fetchPolicy !== 'cache-only' && postIds.has(variables.input.postId)
      ? { queryName, query, context, variables }
      : []
  })
  await Promise.allSettled([
    ...uniqBy(shown, ({ queryName, variables }) => JSON.stringify([queryName, variables])).map(
      ({ query, context, variables }) => readAnew(client, { query, context, variables }),
    ),
    // It says how many seats are left, and what its reader has answered.
    ...uniq(shown.map(({ variables }) => variables.input.postId)).map((postId) =>
      readAnew(client, { query: GET_POST, variables: { postId } }),
    ),
  ])
}

/** The posts whose answers have changed since the round under way began. */
const changedPosts = new WeakMap<ApolloClient, Set<number>>()

/**
 * Has every statistic of the post that is on screen read anew after a change, and the post with them. There is one round
 * of reads at a time; changes that come meanwhile share the next one. The numbers above the home feed count answers, too.
 */
export async function readStatsAgain(client: ApolloClient, postId: number) {
  readHighlightsAgain(client)
  const waiting = changedPosts.get(client)
  if (waiting) return void waiting.add(postId)
  const changed = new Set([postId])
  changedPosts.set(client, changed)
  while (changed.size) {
    const round = new Set(changed)
    changed.clear()
    await readShown(client, round)
  }
  changedPosts.delete(client)
}
