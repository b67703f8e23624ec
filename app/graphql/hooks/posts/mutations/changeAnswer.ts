import type { ApolloClient, TypedDocumentNode } from '@apollo/client'
import { readClock } from '~/graphql/client/wholeAnswerLink'
import { readStatsAgain } from '~/graphql/hooks/posts/query/viewerInputStats'
import { sendChange } from '~/graphql/polyfill/useChange'

/**
 * Changes what another member has answered to a post. Rejects when the server refuses. Else it resolves with the time of
 * its word: statistics that were `askedAt` an earlier one may not know of the change.
 */
export async function changeAnswer<Data, Input extends { postId: number }>(
  client: ApolloClient,
  mutation: TypedDocumentNode<Data, { input: Input }>,
  input: Input,
) {
  await sendChange(client, mutation, { input })
  const changedAt = readClock()
  void readStatsAgain(client, input.postId)
  return changedAt
}
