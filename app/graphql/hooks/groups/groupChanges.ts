import { useLatest } from 'kits/react-tools/useLatest'
import { useEffect } from 'react'

const listeners = new Set<() => void>()

/** After a change of one's own whose answer doesn't hold all that it changes: the lists shown are read again. */
export function tellGroupChange() {
  for (const listener of [...listeners]) listener()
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
