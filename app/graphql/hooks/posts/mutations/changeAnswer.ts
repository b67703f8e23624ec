import type { ApolloClient, TypedDocumentNode } from '@apollo/client'
import { readClock } from '~/graphql/client/wholeAnswerLink'
import { readStatsAgain, type ViewerInputStatsUser, wholeStats } from '~/graphql/hooks/posts/query/viewerInputStats'
import { findArrived } from '~/graphql/polyfill/findArrived'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { sendChange } from '~/graphql/polyfill/useChange'

interface AnswerOfOther {
  postId: number
  userId: number
}

interface Outcome {
  /** Under which the statistics list the member once it is done, in the form in which they are asked. */
  responseFilter: unknown
  isCheckedIn: boolean
}

/**
 * Changes what another member has answered to a post. Rejects when the server refuses; where the answer gets lost, it goes
 * on until it is clear what has come of the change. Else it resolves with the time of the server's word: statistics that
 * were `askedAt` an earlier one may not know of the change.
 */
export async function changeAnswer<Data, Input extends AnswerOfOther>(
  client: ApolloClient,
  mutation: TypedDocumentNode<Data, { input: Input }>,
  input: Input,
  { responseFilter, isCheckedIn }: Outcome,
) {
  const { postId, userId } = input
  const readMember = async () => {
    const variables = { input: { postId, responseFilter } }
    const { data } = await readAnew(client, { ...wholeStats, variables, fetchPolicy: 'no-cache' })
    return data?.getPostViewerInputStats?.users?.find(({ user }) => user?.id === userId)
  }
  const isDone = ({ checkedIn }: ViewerInputStatsUser) => !!checkedIn === isCheckedIn
  try {
    await sendChange(client, mutation, { input }).catch(async (failure) => {
      if (!(await findArrived(failure, readMember, isDone))) throw failure
    })
    return readClock()
  } finally {
    void readStatsAgain(client, postId) // after a refusal, too: others may have changed answers meanwhile
  }
}
