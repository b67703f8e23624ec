import { useCallback, useState } from 'react'

/** Counts what is under way: `note` takes each by its end. */
export function useRunningCount() {
  const [count, setCount] = useState(0)
  const note = useCallback((end: Promise<unknown>) => {
    const add = (change: number) => setCount((before) => before + change)
    add(1)
    void end.catch(() => {}).then(() => add(-1))
  }, [])
  return { count, note }
}
