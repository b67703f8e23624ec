/*
 * Keeps the selected account in one state above the screen, so that the part that selects it and
 * the part that lists its apps agree. The value is memoized, so consumers aren't rendered again
 * for it until the selection changes.
 */
import { createContext, type ReactNode, useContext, useMemo, useState } from 'react'

interface MiniAppManagementState {
  /** The id of the account whose apps show; 0 for none. */
  selectedAccount: number
  setSelectedAccount: (accountId: number) => void
}

const MiniAppContext = createContext<MiniAppManagementState | null>(null)
/**
 * The assertion holds under MiniAppManagementProvider; elsewhere this gives null.
 */
export const useMiniAppContext = () => useContext(MiniAppContext)!

export function MiniAppManagementProvider({ children }: { children: ReactNode }) {
  const [selectedAccount, setSelectedAccount] = useState(0)
  const state = useMemo(() => ({ selectedAccount, setSelectedAccount }), [selectedAccount])
  return <MiniAppContext value={state}>{children}</MiniAppContext>
}
