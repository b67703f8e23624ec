import type { ApolloClient, DocumentNode, OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { useSyncExternalStore } from 'react'
import { asapScheduler, observeOn, type Subscription } from 'rxjs'

interface Answer<Data> {
  loading: boolean
  error?: Error
  data?: Data
  refetch: () => Promise<unknown>
}

/** Has the client watch a query once, whoever reads it. */
function watch(client: ApolloClient, query: DocumentNode, onEnd: () => void) {
  const observable = client.watchQuery({ query })
  const refetch = () => observable.refetch()
  const readers = new Set<() => void>()
  const tellAll = () => {
    for (const tell of readers) tell()
  }
  let subscription: Subscription | undefined
  let result: object | undefined
  let answer: Answer<unknown>
  return {
    client,
    getAnswer() {
      const next = observable.getCurrentResult()
      if (next !== result) {
        result = next
        answer = { loading: next.loading, error: next.error, data: next.data, refetch }
      }
      return answer
    },
    subscribe(tell: () => void) {
      readers.add(tell)
      if (!subscription) subscription = observable.pipe(observeOn(asapScheduler)).subscribe(tellAll)
      // Who comes after a failure tries again, of which the others hear only if it succeeds.
      else if (observable.getCurrentResult().error) {
        client.query({ query, fetchPolicy: 'network-only' }).catch(() => {})
      }
      return () => {
        readers.delete(tell)
        // after whoever takes its place, and may read the same
        setTimeout(() => {
          if (readers.size) return
          subscription?.unsubscribe()
          onEnd()
        })
      }
    },
  }
}

const watches = new WeakMap<object, ReturnType<typeof watch>>()

function watchOnce(client: ApolloClient, query: DocumentNode) {
  const known = watches.get(query)
  if (known?.client === client) return known
  const made = watch(client, query, () => {
    if (watches.get(query) === made) watches.delete(query)
  })
  watches.set(query, made)
  return made
}

const noReader = () => () => {}
const nothing: Answer<never> = { loading: false, refetch: async () => {} }
const getNothing = () => nothing

/**
 * As `useQuery`, for what dozens of elements on each screen read, such as the member's own record: each `useQuery` has the
 * client watch the query once more, which costs as much as drawing a button.
 */
export function useSharedQuery<Data, Variables extends OperationVariables>(
  query: TypedDocumentNode<Data, Variables>,
  { skip = false } = {},
) {
  const client = useApolloClient()
  const { subscribe, getAnswer } = watchOnce(client, query)
  return useSyncExternalStore(skip ? noReader : subscribe, skip ? getNothing : getAnswer) as Answer<Data>
}
