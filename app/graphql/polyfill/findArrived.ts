import type { ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client'
import { isRefusal } from '~/graphql/client/failurePhrase'
import { readAnew } from './readAnew'
import { untilAnswered } from './untilAnswered'
import { type Answer, answerOf } from './useChange'

/**
 * After a failure of a change: the changed record, if it has arrived and only the answer got lost. The server is asked as soon
 * as it can be.
 */
export async function findArrived<Found>(
  failure: unknown,
  read: () => Promise<Found | null | undefined>,
  hasArrived: (found: Found) => boolean,
): Promise<Found | undefined> {
  if (isRefusal(failure)) return undefined
  const found = await untilAnswered(read).catch(() => undefined)
  return found && hasArrived(found) ? found : undefined
}

/**
 * The same for a change that lies over the cache meanwhile (`shownWhile`). What a later one has taken back counts as arrived:
 * there is nothing to tell of it.
 */
export function findShown<Data, Variables extends OperationVariables>(
  client: ApolloClient,
  question: { query: TypedDocumentNode<Data, Variables>; variables: Variables },
  failure: unknown,
  isDone: (record: Answer<Data>) => boolean,
) {
  /** As the server has it: what is asked for comes back with the changes that lie over it. */
  const read = async () => {
    await readAnew(client, question)
    return answerOf(client.cache.readQuery(question))
  }
  const isShown = () => {
    const shown = answerOf(client.cache.readQuery({ ...question, optimistic: true }))
    return !!shown && isDone(shown)
  }
  return findArrived(failure, read, (record) => isDone(record) || !isShown())
}
