import { type ApolloClient, gql, type TypedDocumentNode } from '@apollo/client'
import { uniq, uniqBy } from 'es-toolkit/array'
import type { getPostViewerInputStatsQuery, getPostViewerInputStatsQueryVariables } from '~/graphql/gql/generated'
import { GET_POST } from '~/graphql/gql/src/posts/query/getPost'
import { GET_POST_VIEWER_INPUT_STATS } from '~/graphql/gql/src/posts/query/getPostViewerInputStats'
import { readAnew } from '~/graphql/polyfill/readAnew'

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

/** The statistics as one value, since nobody pages through them (`wholeAnswerLink`). */
export const WHOLE_STATS: TypedDocumentNode<
  { getPostViewerInputStats: ViewerInputStats | null },
  getPostViewerInputStatsQueryVariables
> = gql`query getPostViewerInputStats($input: ViewerInputStateInput!) { getPostViewerInputStats(input: $input) }`
export const wholeStatsContext = { fullQuery: GET_POST_VIEWER_INPUT_STATS }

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
  const shown = [...client.getObservableQueries()]
    .filter(({ queryName }) => queryName === 'getPostViewerInputStats')
    .map(({ variables }) => variables as getPostViewerInputStatsQueryVariables)
    .filter(({ input }) => postIds.has(input.postId))
  await Promise.allSettled([
    ...uniqBy(shown, (variables) => JSON.stringify(variables)).map((variables) =>
      readAnew(client, { query: WHOLE_STATS, variables, context: wholeStatsContext }),
    ),
    // It says how many seats are left, and what its reader has answered.
    ...uniq(shown.map(({ input }) => input.postId)).map((postId) =>
      readAnew(client, { query: GET_POST, variables: { postId } }),
    ),
  ])
}

/** The posts whose answers have changed since the round under way began. */
const changedPosts = new WeakMap<ApolloClient, Set<number>>()

/**
 * Has every statistic of the post that is on screen read anew after a change, and the post with them. There is one round
 * of reads at a time; changes that come meanwhile share the next one.
 */
export async function readStatsAgain(client: ApolloClient, postId: number) {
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
