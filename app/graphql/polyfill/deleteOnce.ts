import type { ApolloClient, TypedDocumentNode } from '@apollo/client'
import { changeOnce, sendUnlessDone } from './changeOnce'
import { readAnew } from './readAnew'
import { answerOf } from './useChange'

interface Deletion {
  send: () => Promise<unknown>
  /** What the server has of the record now: nothing once it is gone, or one that is marked as deleted. */
  find: () => Promise<object | null | undefined>
  /** Has the screen follow, once, be it long after a lost answer. */
  onGone?: () => unknown
}

/**
 * Deletes a record that a server refuses to delete twice; `record` names it, such as `badge 7`. It counts as deleted once it
 * is gone, whoever has done it.
 */
export function deleteOnce(client: ApolloClient, record: string, { send, find, onGone }: Deletion) {
  const isGone = async () => {
    const found = await find()
    return !found || ('deleted' in found && !!found.deleted)
  }
  return changeOnce(client, `deletion of ${record}`, () => sendUnlessDone(send, isGone), isGone, onGone)
}

/** Looks for a record where its list comes whole. What shows that list follows. */
export async function findListed<Data extends Record<string, readonly { id: number }[] | null>>(
  client: ApolloClient,
  list: TypedDocumentNode<Data, Record<string, never>>,
  id: number,
) {
  const { data } = await readAnew(client, { query: list, variables: {} })
  return answerOf(data as Data)?.find((each) => each.id === id)
}
