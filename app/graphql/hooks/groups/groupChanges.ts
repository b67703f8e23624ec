import type { ApolloCache, ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useLatest } from 'kits/react-tools/useLatest'
import { useEffect } from 'react'
import { sendChange } from '~/graphql/polyfill/useChange'

const listeners = new Set<() => void>()

/** Has the lists shown read again. */
export const tellGroupChange = () =>
  // They hear of the cache a moment later, and not at all while they are being read again.
  void setTimeout(() => {
    for (const listener of [...listeners]) listener()
  })

/**
 * Sends whatever changes groups or who belongs to them, and has the lists shown read again. `store` writes into the cache
 * what is certain by then, for lists that can't be read.
 */
export async function sendGroupChange<Data, Variables extends OperationVariables>(
  client: ApolloClient,
  mutation: TypedDocumentNode<Data, Variables>,
  variables: Variables,
  store?: (cache: ApolloCache) => void,
) {
  const answer = await sendChange(client, mutation, variables)
  store?.(client.cache)
  tellGroupChange()
  return answer
}

/** Has a list follow the member's own changes. What it shows stays meanwhile, and when it can't be read. */
export function useGroupChanges(readAgain: () => Promise<unknown>) {
  const latest = useLatest(readAgain)
  useEffect(() => {
    const listener = () => void latest.current().catch(() => {})
    listeners.add(listener)
    return () => void listeners.delete(listener)
  }, [latest])
}
