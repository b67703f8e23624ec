import { useCallback, useEffect, useRef } from 'react'
import { useLatest } from './useLatest'

/** Runs a load when there is news. What comes while it is under way is served together, by one more at its end. */
export function useLoadAnew(load: () => Promise<unknown>) {
  const latest = useLatest(load)
  const isLoading = useRef(false)
  const isStale = useRef(false)

  useEffect(
    () => () => {
      isStale.current = false // once the member has signed out, nothing more is asked of the server
    },
    [],
  )

  const loadUntilFresh = useCallback(async () => {
    isStale.current = true
    if (isLoading.current) return
    isLoading.current = true
    await null // one load serves all that comes in this moment
    while (isStale.current) {
      isStale.current = false
      await latest.current().catch(() => {}) // the next news brings what is missing now
    }
    isLoading.current = false
  }, [latest])
  return useCallback(() => void loadUntilFresh(), [loadUntilFresh])
}
