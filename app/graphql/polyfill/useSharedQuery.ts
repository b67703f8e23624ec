import type { ApolloClient, DocumentNode, OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useMemo, useSyncExternalStore } from 'react'
import { asapScheduler, observeOn, type Subscription } from 'rxjs'
import { readAnew } from './readAnew'

interface Answer<Data> {
  /** The first answer is on its way. */
  loading: boolean
  /** Why there is none. */
  error?: Error
  /** What has come once stays while it is asked for anew, and if that fails. */
  data?: Data
  refetch: () => Promise<unknown>
}

/** Has the client watch a query once, whoever reads it. */
function watch(client: ApolloClient, query: DocumentNode, onEnd: () => void) {
  const observable = client.watchQuery({ query })
  const refetch = () => readAnew(client, { query, variables: {} }) // all hear of it by the cache, and only of a success
  const readers = new Set<() => void>()
  const tellAll = () => {
    for (const tell of readers) tell()
  }
  let subscription: Subscription | undefined
  let result: object | undefined
  let answer: Answer<unknown>
  const getAnswer = () => {
    const next = observable.getCurrentResult()
    if (next !== result) {
      result = next
      const { data, loading, error } = next
      answer = data ? { loading: false, data, refetch } : { loading, error, refetch }
    }
    return answer
  }
  return {
    client,
    getAnswer,
    hasFailed: () => !!getAnswer().error,
    subscribe(tell: () => void) {
      readers.add(tell)
      subscription ??= observable.pipe(observeOn(asapScheduler)).subscribe(tellAll)
      return () => {
        readers.delete(tell)
        // after whoever takes its place, and may read the same
        setTimeout(() => {
          if (readers.size) return
          subscription?.unsubscribe()
          subscription = undefined
          onEnd()
        })
      }
    },
  }
}

const watches = new WeakMap<object, ReturnType<typeof watch>>()

function watchOnce(client: ApolloClient, query: DocumentNode) {
  const known = watches.get(query)
  if (known?.client === client && !known.hasFailed()) return known
  const made = watch(client, query, () => {
    if (watches.get(query) === made) watches.delete(query)
  })
  watches.set(query, made)
  return made
}

const nothing: Answer<never> = { loading: false, refetch: async () => {} }
const noWatch = { subscribe: () => () => {}, getAnswer: () => nothing }

/**
 * As `useQuery`, for what dozens of elements on each screen read, such as the member's own record: each `useQuery` has the
 * client watch the query once more, which costs as much as drawing a button.
 */
export function useSharedQuery<Data, Variables extends OperationVariables>(
  query: TypedDocumentNode<Data, Variables>,
  { skip = false } = {},
) {
  const client = useApolloClient()
  // Held: who comes after a failure asks anew, and nobody who is there makes way for a loader meanwhile.
  const { subscribe, getAnswer } = useMemo(() => (skip ? noWatch : watchOnce(client, query)), [skip, client, query])
  return useSyncExternalStore(subscribe, getAnswer) as Answer<Data>
}
