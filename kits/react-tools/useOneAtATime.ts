import { useCallback, useRef } from 'react'

/** Runs what it is given, and ignores calls while something is under way. */
export function useOneAtATime() {
  const isRunning = useRef(false)
  return useCallback(async <Result>(work: () => Promise<Result>) => {
    if (isRunning.current) return undefined
    isRunning.current = true
    try {
      return await work()
    } finally {
      isRunning.current = false
    }
  }, [])
}
