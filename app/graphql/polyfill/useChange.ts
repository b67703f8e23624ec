import type { ApolloCache, ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import type { DocumentNode } from 'graphql'
import { useLatest } from 'kits/react-tools/useLatest'
import { outcomeOf } from 'kits/toasts/retraction'
import { useCallback, useRef, useState } from 'react'
import { createRefusal, isRefusal } from '~/graphql/client/failurePhrase'

export type Answer<Data> = NonNullable<Data[keyof Data]>

export const answerOf = <Data>(data: Data | null | undefined) =>
  Object.values(data ?? {})[0] as Answer<Data> | null | undefined

const doneByAnyAnswer = new WeakSet<DocumentNode>()

/**
 * Marks an operation whose answer says nothing: any without an error is a success, be it null, false or empty. `sendChange`
 * then resolves with `true`, and changes that show at once stay.
 */
export function anyAnswer<Mutation extends DocumentNode>(mutation: Mutation): Mutation {
  doneByAnyAnswer.add(mutation)
  return mutation
}

/** What the server has answered to a mutation; nothing where it has refused. */
export const answerTo = <Data>(mutation: DocumentNode, data: Data | null | undefined) =>
  doneByAnyAnswer.has(mutation) ? (true as Answer<Data>) : answerOf(data)

/** The record that a mutation was answered with; it rejects when there is none, or one that isn't `asWanted`. */
export async function answered<Data>(
  mutation: Promise<{ data?: Data | null }>,
  asWanted: (answer: Answer<Data>) => boolean = () => true,
): Promise<Answer<Data>> {
  const answer = answerOf((await mutation).data)
  if (!answer || !asWanted(answer)) throw createRefusal()
  return answer
}

/**
 * For what is done with a record that somebody else may have deleted: where the server refuses, or has it no more, the list
 * is read again that goes on showing it.
 */
export async function readListIfGone<Result>(asked: Promise<Result>, readList: () => void): Promise<Result> {
  try {
    const answer = await asked
    if (!answer) readList()
    return answer
  } catch (failure) {
    if (isRefusal(failure)) readList()
    throw failure
  }
}

let changes = 0

/**
 * Lays a change over what the cache holds, until it has been sent and answered. Where its failure may be taken back
 * (`changeOnce`), it lies there until that is clear: what the member has changed doesn't come back in between.
 */
export async function shownWhile<Result>(
  cache: ApolloCache,
  show: (cache: ApolloCache) => void,
  send: () => Promise<Result>,
): Promise<Result> {
  const layer = `change${++changes}`
  cache.batch({ optimistic: layer, update: show })
  const end = () => cache.removeOptimistic(layer) // those that lie above are laid anew, over what is stored by now
  let outcome: Promise<boolean> | undefined
  try {
    return await send()
  } catch (failure) {
    outcome = outcomeOf(failure)
    throw failure
  } finally {
    if (outcome) void outcome.then(end)
    else end()
  }
}

/**
 * Runs a mutation and resolves with the record that the server answers with. It rejects when there is none, but for
 * operations that `anyAnswer` marks.
 *
 * What is given as `show` changes the cache at once. It lies over what the cache holds until the answer comes, so a
 * refusal takes away this change alone.
 */
export async function sendChange<Data, Variables extends OperationVariables>(
  client: ApolloClient,
  mutation: TypedDocumentNode<Data, Variables>,
  variables: Variables,
  show?: (cache: ApolloCache) => void,
  context?: ApolloClient.MutateOptions['context'],
): Promise<Answer<Data>> {
  const options = {
    mutation,
    variables,
    context,
    update: (stored, { data }) => void (answerTo(mutation, data) && show?.(stored)),
  } as ApolloClient.MutateOptions<Data, Variables>
  const send = async () => {
    const answer = answerTo(mutation, (await client.mutate(options)).data as Data | undefined)
    if (!answer) throw createRefusal()
    return answer
  }
  return show ? shownWhile(client.cache, show, send) : send()
}

interface ChangeState {
  /** Until all is done that belongs to the change. */
  loading: boolean
  /** Stands until the next try. */
  error: unknown
}

/** A change that a screen can start, and how the latest one goes. Whoever starts it tells the member when it fails. */
export function useChange<Arguments extends unknown[], Result>(
  run: (client: ApolloClient, ...given: Arguments) => Promise<Result>,
) {
  const client = useApolloClient()
  const latestRun = useLatest(run)
  const [state, setState] = useState<ChangeState>({ loading: false, error: undefined })
  const starts = useRef(0)
  const start = useCallback(
    async (...given: Arguments) => {
      const turn = ++starts.current
      const tell = (loading: boolean, error?: unknown) => {
        if (turn === starts.current) setState({ loading, error })
      }
      tell(true)
      try {
        const result = await latestRun.current(client, ...given)
        tell(false)
        return result
      } catch (error) {
        tell(false, error)
        throw error
      }
    },
    [client, latestRun],
  )
  return [start, state] as const
}
