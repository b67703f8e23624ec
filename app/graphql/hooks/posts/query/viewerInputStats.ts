import type { ApolloClient } from '@apollo/client'
import { GET_POST_VIEWER_INPUT_STATS } from '~/graphql/gql/src/posts/query/getPostViewerInputStats'

/** An answer, or one of "all", "checked_in", "no_response" and "completed". Numbers and texts are different answers. */
export type ResponseFilter = string | number

export interface StatsOfAnswers {
  postId: number
  responseFilter?: ResponseFilter | null
  searchQuery?: string
}

/** The input of every request for a post's answers: two that ask the same share one answer. */
export const getStatsInput = (
  { postId, responseFilter, searchQuery }: StatsOfAnswers,
  stringifyJSON: (value: unknown) => unknown,
) => ({
  postId,
  responseFilter: stringifyJSON(responseFilter),
  ...(searchQuery && { searchQuery }),
})

/** Has everything that shows answers of the post ask for them again. */
export async function readStatsAgain(client: ApolloClient, postId: number) {
  await client.refetchQueries({
    include: [GET_POST_VIEWER_INPUT_STATS],
    onQueryUpdated: ({ variables }) => variables?.input?.postId === postId,
  })
}
