import type { ApolloClient, TypedDocumentNode } from '@apollo/client'
import { outcomeOf } from 'kits/toasts/retraction'
import { readClock } from '~/graphql/client/wholeAnswerLink'
import {
  getStatsInput,
  readStatsAgain,
  type ViewerInputStatsUser,
  wholeStats,
} from '~/graphql/hooks/posts/query/viewerInputStats'
import { changeOnce } from '~/graphql/polyfill/changeOnce'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { sendChange } from '~/graphql/polyfill/useChange'

interface AnswerOfOther {
  postId: number
  userId: number
}

interface Outcome {
  /** What the statistics say of the member once the change has arrived. */
  isDone: (member: ViewerInputStatsUser) => boolean
  stringifyJSON: (value: unknown) => unknown
}

/**
 * Changes what another member has answered to a post. It rejects when the change hasn't arrived, and while nobody can find
 * that out (`changeOnce`). Else it resolves with the time of the server's word: statistics that were `askedAt` an earlier one
 * may not know of the change.
 */
export async function changeAnswer<Data, Input extends AnswerOfOther>(
  client: ApolloClient,
  mutation: TypedDocumentNode<Data, { input: Input }>,
  input: Input,
  { isDone, stringifyJSON }: Outcome,
) {
  const { postId, userId } = input
  const hasArrived = async () => {
    // Of all members: servers differ in whom they list under an answer, such as those who are silent.
    const variables = { input: getStatsInput({ postId, responseFilter: 'all' }, stringifyJSON) }
    const { data } = await readAnew(client, { ...wholeStats, variables, fetchPolicy: 'no-cache' })
    const member = data?.getPostViewerInputStats?.users?.find(({ user }) => user?.id === userId)
    return !!member && isDone(member)
  }
  const readAgain = () => void readStatsAgain(client, postId)
  try {
    await changeOnce(
      client,
      `answer ${JSON.stringify(input)}`,
      () => sendChange(client, mutation, { input }),
      hasArrived,
    )
    return readClock()
  } catch (failure) {
    void outcomeOf(failure)?.then(readAgain) // it may have arrived all the same
    throw failure
  } finally {
    readAgain() // after a refusal, too: others may have changed answers meanwhile
  }
}
