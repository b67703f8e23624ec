import { useState } from 'react'

/** Runs a failed read once more. Its failure stays meanwhile: a query has none while it runs. */
export function useTryAgain(error: unknown, onRetry: () => unknown) {
  const [triedAgain, setTriedAgain] = useState<unknown>()
  const failure = error ?? triedAgain
  const tryAgain = async () => {
    if (triedAgain) return
    setTriedAgain(failure)
    try {
      await onRetry()
    } catch {
      // `error` tells of it
    }
    setTriedAgain(undefined)
  }
  return { failure, isTrying: !!triedAgain, tryAgain }
}
