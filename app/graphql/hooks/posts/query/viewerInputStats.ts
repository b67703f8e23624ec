import { type ApolloClient, gql, type TypedDocumentNode } from '@apollo/client'
import { uniq, uniqBy } from 'es-toolkit/array'
import type {
  GetPostViewerInputCountsQuery,
  getPostViewerInputStatsQuery,
  getPostViewerInputStatsQueryVariables,
} from '~/graphql/gql/generated'
import { GET_POST } from '~/graphql/gql/src/posts/query/getPost'
import { GET_POST_VIEWER_INPUT_COUNTS } from '~/graphql/gql/src/posts/query/getPostViewerInputCounts'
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

/** How many there are alone, for whoever only opens the post. The cache holds them apart, by the alias. */
export const WHOLE_COUNTS: TypedDocumentNode<
  { countsAlone: (NonNullable<GetPostViewerInputCountsQuery['countsAlone']> & { askedAt: number }) | null },
  getPostViewerInputStatsQueryVariables
> =
  gql`query GetPostViewerInputCounts($input: ViewerInputStateInput!) { countsAlone: getPostViewerInputStats(input: $input) }`
export const wholeCountsContext = { fullQuery: GET_POST_VIEWER_INPUT_COUNTS }

/** The input of every request for a post's answers: two that ask the same share one answer. */
export const getStatsInput = (
  { postId, responseFilter, searchQuery }: StatsOfAnswers,
  stringifyJSON: (value: unknown) => unknown,
) => ({
  postId,
  responseFilter: stringifyJSON(responseFilter),
  ...(searchQuery && { searchQuery }),
})

interface Question {
  name: string
  query: TypedDocumentNode<unknown, getPostViewerInputStatsQueryVariables>
  context: object
}
const questions: Question[] = [
  { name: 'getPostViewerInputStats', query: WHOLE_STATS, context: wholeStatsContext },
  { name: 'GetPostViewerInputCounts', query: WHOLE_COUNTS, context: wholeCountsContext },
]

/** Reads anew what is on screen of these posts' answers. What can't be read stays as it is. */
async function readShown(client: ApolloClient, postIds: Set<number>) {
  const shown = [...client.getObservableQueries()].flatMap(({ queryName, variables: asked, options }) => {
    const variables = asked as getPostViewerInputStatsQueryVariables
    const question = questions.find(({ name }) => name === queryName)
    return question && options.fetchPolicy !== 'cache-only' && postIds.has(variables.input.postId)
      ? { ...question, variables }
      : []
  })
  await Promise.allSettled([
    ...uniqBy(shown, ({ name, variables }) => JSON.stringify([name, variables])).map((question) =>
      readAnew(client, question),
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
