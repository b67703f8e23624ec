import type { OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useLazyQuery as useApolloLazyQuery } from '@apollo/client/react'
import { useCallback, useRef } from 'react'
import { serversWord } from '~/graphql/client/freshRecordLink'
import { secondTry } from '~/graphql/client/secondTryLink'

/** What a handler goes on with shows nowhere by itself, and some of it has to be asked for, such as a report by mail. */
const forHandler = { ...serversWord, isForHandler: true }

/** A query that runs on demand. Each run's promise settles with that run's own answer, whatever runs beside it. */
export function useLazyQuery<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  options?: useApolloLazyQuery.Options<Data, Variables>,
) {
  const [execute, state] = useApolloLazyQuery<Data, Variables>(document, options)
  const queryLazily = useCallback(
    async (...[run]: Parameters<typeof execute>): Promise<Data> => {
      const asked = [{ ...run, context: { ...forHandler, ...run?.context } }] as unknown as Parameters<typeof execute>
      // Without `retain` the next run, or the caller's unmounting, would break this one off.
      const { data, error } = await execute(...asked).retain()
      if (error) throw error
      return data as Data
    },
    [execute],
  )
  return [queryLazily, state] as const
}

/** The context of a request that needs an answer of its own: that to the same one before it, still under way, is older. */
export const ownAnswer = { queryDeduplication: false }
/** The context of a request whose answer decides something, or passes the cache: the server's own word, and no older one. */
export const newestAnswer = { ...ownAnswer, ...serversWord }

/**
 * A query that runs on demand for what shows where it is asked for: at once what is held, while the server is asked again.
 * The next run, and leaving, breaks the last one off: an answer that comes late would take the place of a newer one in the
 * cache.
 */
export function useLazyRead<Data, Variables extends OperationVariables>(document: TypedDocumentNode<Data, Variables>) {
  const [execute, state] = useApolloLazyQuery<Data, Variables>(document, { fetchPolicy: 'cache-and-network' })
  const hasAsked = useRef(false)
  const read = useCallback(
    async (variables: Variables) => {
      // Asked before the first painting, the client asks once more by itself; that has to count as the same run.
      const context = hasAsked.current ? { ...ownAnswer, ...secondTry } : secondTry
      hasAsked.current = true
      const run = [{ variables, context }] as unknown as Parameters<typeof execute>
      try {
        const { error } = await execute(...run)
        if (error) throw error
      } catch (failure) {
        if ((failure as Error).name !== 'AbortError') throw failure
      }
    },
    [execute],
  )
  return [read, state] as const
}

/**
 * Reads what shows once it is asked for, by a document with one root field. `answer` is undefined until it has come, and
 * `loading` is true before anybody has asked, too.
 */
export function useLazyAnswer<Data extends object, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
) {
  const [ask, { data, loading, called, error }] = useLazyRead(document)
  const answer = (Object.values(data ?? {})[0] ?? undefined) as NonNullable<Data[keyof Data]> | undefined
  return [ask, { answer, loading: loading || !called, error }] as const
}
