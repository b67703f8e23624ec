import { useLatest } from 'kits/react-tools/useLatest'
import { useEffect } from 'react'
import { sendChange } from '~/graphql/polyfill/useChange'

const listeners = new Set<() => void>()

/** `sendChange` for whatever changes groups or who belongs to them: then the lists shown are read again. */
export const sendGroupChange: typeof sendChange = async (...change) => {
  const answer = await sendChange(...change)
  // The caller shows the change in the cache first, of which a list that is being read would not hear.
  setTimeout(() => {
    for (const listener of [...listeners]) listener()
  }, 10)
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
