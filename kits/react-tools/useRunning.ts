import { useCallback, useState } from 'react'
import { useOneAtATime } from './useOneAtATime'

/** `useOneAtATime` for an element that shows whether something is under way. */
export function useRunning() {
  const runAlone = useOneAtATime()
  const [isRunning, setIsRunning] = useState(false)
  const run = useCallback(
    <Result>(work: () => Promise<Result>) =>
      runAlone(async () => {
        setIsRunning(true)
        try {
          return await work()
        } finally {
          setIsRunning(false)
        }
      }),
    [runAlone],
  )
  return { run, isRunning }
}
