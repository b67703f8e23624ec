import type { ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { isEqual } from 'es-toolkit'
import { useLatest } from 'kits/react-tools/useLatest'
import { useEffect, useState } from 'react'
import { errorsOf } from '~/graphql/client/errorsOf'
import { inDoubt, isReadRefused, isRefusal } from '~/graphql/client/failurePhrase'
import { untilAnswered } from './untilAnswered'
import { answerOf } from './useChange'
import { newestAnswer } from './useLazyQuery'

/** The first for what there was before a try: whatever the client holds does. */
export type ReadPolicy = 'cache-first' | 'network-only'

/** A try without an answer. */
interface LostTry<Sent, Entry> {
  sent: Sent
  /** What was there before it; absent where the server doesn't list that for this member. */
  known?: readonly Entry[]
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
      context: newestAnswer,
    })
    return (answerOf(data) ?? []) as NonNullable<Data[keyof Data]>
  }

type Read<Sent, Entries> = (client: ApolloClient, sent: Sent, fetchPolicy: ReadPolicy) => Promise<Entries>

/**
 * For records that are changed once they are found: what a colleague has made since the client read the list must not pass
 * for the lost one.
 */
export const readFresh =
  <Sent, Entries>(read: Read<Sent, Entries>): Read<Sent, Entries> =>
  (client, sent) =>
    read(client, sent, 'network-only')

export const readShown = (queryName: string) => (client: ApolloClient) =>
  client.refetchQueries({ include: 'active', onQueryUpdated: (query) => query.queryName === queryName })

/**
 * For records that the server makes anew each time it is asked. When only the answer got lost, this finds the record among
 * those that `read` brings, at once or by the next try, and goes on with that.
 *
 * `change` stores in it what is written by now, after a try with other content, too. Without that only the same counts.
 * `showList` reads the list on screen anew where `read` leaves that as it is.
 */
export function useCreateOnce<Sent, Entry extends { id: unknown }>(
  read: Read<Sent, readonly Entry[]>,
  holds: (entry: Entry, sent: Sent) => boolean,
  showList?: (client: ApolloClient) => unknown,
) {
  type Try = LostTry<Sent, Entry>
  const client = useApolloClient()
  const [lost] = useState(() => new Set<Try>())

  // Who gives up before it is clear finds what was made in the list behind, as soon as the server can be asked.
  const latestRead = useLatest(read)
  const latestShowList = useLatest(showList)
  useEffect(
    () => () => {
      const [attempt] = lost
      if (!attempt) return
      untilAnswered(() => latestRead.current(client, attempt.sent, 'network-only'))
        .then(() => latestShowList.current?.(client))
        .catch(() => {})
    },
    [client, lost, latestRead, latestShowList],
  )

  const isMadeSince = ({ known }: Try, entry: Entry) => !!known && !known.some(({ id }) => id === entry.id)
  const findMade = (attempt: Try, entries: readonly Entry[]) =>
    entries.findLast((entry) => holds(entry, attempt.sent) && isMadeSince(attempt, entry))

  async function lookFor(attempt: Try) {
    const { made } = attempt
    try {
      const entries = await read(client, attempt.sent, 'network-only')
      attempt.made = made ? entries.find(({ id }) => id === made.id) : findMade(attempt, entries) // or it was deleted
    } catch (failure) {
      throw isReadRefused(failure) ? failure : inDoubt
    }
    return attempt.made
  }

  /** Who may create but not list isn't kept from it, nor is anybody by a list that is broken. */
  async function readKnown(sent: Sent) {
    try {
      return await read(client, sent, 'cache-first')
    } catch (failure) {
      if (!isRefusal(failure) && !errorsOf(failure).length) throw failure
    }
  }

  return async <Made, Changed = Made>(
    sent: Sent,
    create: (
      findMade: (entries: readonly Entry[]) => Entry | undefined,
      isNew: (entry: Entry) => boolean,
    ) => Promise<Made>,
    change?: (made: Entry, before: Sent, now: Sent) => Promise<Changed>,
  ): Promise<Made | Changed | Entry> => {
    const tries = [...lost].filter((earlier) => change || isEqual(earlier.sent, sent))
    const end = <Result>(result: Result) => {
      for (const each of tries) lost.delete(each)
      return result
    }
    const goOnAfter = async (attempt: Try) => {
      const made = await lookFor(attempt)
      return made && end(change ? await change(made, attempt.sent, sent) : made)
    }

    for (const earlier of tries) {
      const result = await goOnAfter(earlier)
      if (result) return result
    }
    const attempt: Try = { sent, known: await readKnown(sent) }
    try {
      const made = await create(
        (entries) => findMade(attempt, entries),
        (entry) => isMadeSince(attempt, entry),
      )
      return end(made)
    } catch (failure) {
      if (!attempt.known || isRefusal(failure)) throw failure
      lost.add(attempt)
      tries.push(attempt)
      const result = await goOnAfter(attempt)
      if (result) return result
      throw failure
    }
  }
}
