import type { DocumentNode } from '@apollo/client'
import { useApolloClient } from '@apollo/client/react'
import { growingPause } from 'kits/http/growingPause'
import { useEffect, useState } from 'react'

/** Asks a server that failed at the start once more after a moment. Returns whether the answer is missing for good. */
export function useSecondTry(query: DocumentNode, isMissing: boolean) {
  const client = useApolloClient()
  const [hasTried, setHasTried] = useState(false)
  useEffect(() => {
    if (!isMissing) return
    const askAgain = () =>
      client
        .query({ query, fetchPolicy: 'network-only' })
        .catch(() => {})
        .then(() => setHasTried(true))
    const timer = setTimeout(askAgain, growingPause(0))
    return () => clearTimeout(timer)
  }, [query, isMissing, client])
  return isMissing && hasTried
}
