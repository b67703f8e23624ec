import type { ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { isEqual } from 'es-toolkit'
import { useState } from 'react'
import { inDoubt, isRefusal } from '~/graphql/client/failurePhrase'
import { hasAnswered } from './useChange'
import { ownAnswer } from './useLazyQuery'

/** The first for what there was before a try: whatever the client holds does. */
export type ReadPolicy = 'cache-first' | 'network-only'

/** A try without an answer. */
interface LostTry<Sent, Entry> {
  sent: Sent
  /** What was there before it. */
  known: readonly Entry[]
  made?: Entry
}

/** For lists that come whole. */
export const readList =
  <Data extends object, Variables extends OperationVariables, Sent>(
    query: TypedDocumentNode<Data, Variables>,
    toVariables?: (sent: Sent) => Variables,
  ) =>
  async (client: ApolloClient, sent: Sent, fetchPolicy: ReadPolicy) => {
    const { data } = await client.query<Data>({
      query,
      variables: toVariables?.(sent),
      fetchPolicy,
      context: ownAnswer,
    })
    return (Object.values(data ?? {})[0] ?? []) as NonNullable<Data[keyof Data]>
  }

/**
 * For records that the server makes anew each time it is asked. When only the answer got lost, this finds the record among
 * those that `read` brings, at once or by the next try, and goes on with that.
 *
 * `change` stores in it what is written by now. Without that only a try with the same content counts.
 */
export function useCreateOnce<Sent, Entry extends { id: unknown }>(
  read: (client: ApolloClient, sent: Sent, fetchPolicy: ReadPolicy) => Promise<readonly Entry[]>,
  holds: (entry: Entry, sent: Sent) => boolean,
) {
  type Try = LostTry<Sent, Entry>
  const client = useApolloClient()
  const [lost] = useState(() => new Set<Try>())

  const findMade = ({ sent, known }: Try, entries: readonly Entry[]) =>
    entries.findLast((entry) => holds(entry, sent) && !known.some(({ id }) => id === entry.id))

  async function lookFor(attempt: Try) {
    try {
      attempt.made ??= findMade(attempt, await read(client, attempt.sent, 'network-only'))
    } catch (failure) {
      throw isRefusal(failure) ? failure : inDoubt
    }
    return attempt.made
  }

  return async <Made, Changed = Made>(
    sent: Sent,
    create: (findMade: (entries: readonly Entry[]) => Entry | undefined) => Promise<Made>,
    change?: (made: Entry) => Promise<Changed>,
  ): Promise<Made | Changed | Entry> => {
    const tries = [...lost].filter((earlier) => change || isEqual(earlier.sent, sent))
    const end = <Result>(result: Result) => {
      for (const each of tries) lost.delete(each)
      return result
    }
    const goOnWith = async (made: Entry) => end(change ? await change(made) : made)

    for (const earlier of tries) {
      const made = await lookFor(earlier)
      if (made) return goOnWith(made)
    }
    const attempt: Try = { sent, known: await read(client, sent, 'cache-first') }
    try {
      return end(await create((entries) => findMade(attempt, entries)))
    } catch (failure) {
      if (hasAnswered(failure)) throw failure
      lost.add(attempt)
      tries.push(attempt)
      const made = await lookFor(attempt)
      if (made) return goOnWith(made)
      throw failure
    }
  }
}
