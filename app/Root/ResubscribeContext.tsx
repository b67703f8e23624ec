/*
 * Holds a flag that `setResubscribe` raises for `PULSE` ms, and hands both to the parts below the
 * provider.
 */
import { withProvider } from 'kits/react-tools/withProvider'
import { createContext, type ReactNode, useCallback, useContext, useMemo, useState } from 'react'

const PULSE = 100

interface Resubscribe {
  /** True for a moment after the client's links were exchanged. */
  resubscribe: boolean
  setResubscribe: () => void
}
const Context = createContext<Resubscribe | undefined>(undefined)
export const useResubscribeContext = () => useContext(Context)

export function ResubscribeContextProvider({ children }: { children: ReactNode }) {
  const [resubscribe, setFlag] = useState(false)
  const setResubscribe = useCallback(() => {
    setFlag(true)
    // The flag has to fall again: effects that depend on it run on a change, so a later call would
    // go unnoticed if it stayed true.
    setTimeout(() => setFlag(false), PULSE)
  }, [])
  return (
    <Context value={useMemo(() => ({ resubscribe, setResubscribe }), [resubscribe, setResubscribe])}>
      {children}
    </Context>
  )
}

export const withResubscribeContext = withProvider(ResubscribeContextProvider)
