import type { ApolloCache, ApolloClient, OperationVariables, TypedDocumentNode } from '@apollo/client'
import { useLatest } from 'kits/react-tools/useLatest'
import { useEffect } from 'react'
import { readListIfGone, sendChange } from '~/graphql/polyfill/useChange'

const listeners = new Set<(linksOf?: number) => void>()

/** Has the lists shown read again; `linksOf` is the one group of which only members or rooms have changed. */
export const tellGroupChange = (linksOf?: number) =>
  // They hear of the cache a moment later, and not at all while they are being read again.
  void setTimeout(() => {
    for (const listener of [...listeners]) listener(linksOf)
  })

interface ChangeOptions {
  /** Writes into the cache what is certain once the server has answered, for lists that can't be read. */
  store?: (cache: ApolloCache) => void
  /** As `tellGroupChange` takes it. */
  linksOf?: number
}

/** Sends whatever changes groups or who belongs to them, and has the lists shown read again. */
export async function sendGroupChange<Data, Variables extends OperationVariables>(
  client: ApolloClient,
  mutation: TypedDocumentNode<Data, Variables>,
  variables: Variables,
  { store, linksOf }: ChangeOptions = {},
) {
  const answer = await readListIfGone(sendChange(client, mutation, variables), tellGroupChange)
  store?.(client.cache)
  tellGroupChange(linksOf)
  return answer
}

/** Has a list follow the member's own changes. What it shows stays meanwhile, and when it can't be read. */
export function useGroupChanges(readAgain: (linksOf?: number) => Promise<unknown>) {
  const latest = useLatest(readAgain)
  useEffect(() => {
    const listener = (linksOf?: number) => void latest.current(linksOf).catch(() => {})
    listeners.add(listener)
    return () => void listeners.delete(listener)
  }, [latest])
}
