import type { DocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { growingPause } from 'kits/http/growingPause'
import { useEffect, useState } from 'react'
import { untilAnswered } from '~/graphql/polyfill/untilAnswered'

/** Asks a server that failed at the start again until it answers. Returns whether the answer is still missing after the second try. */
export function useFurtherTries(query: DocumentNode, isMissing: boolean) {
  const client = useApolloClient()
  const [hasTried, setHasTried] = useState(false)
  useEffect(() => {
    if (!isMissing) return
    const end = new AbortController()
    const ask = () => client.query({ query, fetchPolicy: 'network-only' }).finally(() => setHasTried(true))
    const timer = setTimeout(() => untilAnswered(ask, end.signal).catch(() => {}), growingPause(0))
    return () => {
      clearTimeout(timer)
      end.abort()
    }
  }, [query, isMissing, client])
  return isMissing && hasTried
}
