import { withProvider } from 'kits/react-tools/withProvider'
import { leaveUnsaved } from 'kits/session-native/deadSession'
import { cookiesLoggedIn } from 'kits/session-native/keyStore'
import { endOutsideScripts } from 'kits/session-native/outsideScripts'
import { reloadApp } from 'kits/session-native/reload'
import { createContext, type ReactNode, useCallback, useContext, useMemo, useState } from 'react'

interface RootContextValue {
  isLoggedIn: boolean
  setLoggedIn: (isLoggedIn: boolean) => void
}
const RootContext = createContext<RootContextValue | undefined>(undefined)

/** The one switch between the sign-in screens and the signed-in client. */
export function RootContextProvider({ children }: { children: ReactNode }) {
  const [isLoggedIn, setIsLoggedIn] = useState(cookiesLoggedIn)
  const setLoggedIn = useCallback((isLoggedIn: boolean) => {
    if (isLoggedIn || !endOutsideScripts()) return setIsLoggedIn(isLoggedIn)
    // The sign-out has waited for what is unsaved: whoever were asked now, and stayed, would never get to the sign-in.
    leaveUnsaved(reloadApp)
  }, [])
  return (
    <RootContext value={useMemo(() => ({ isLoggedIn, setLoggedIn }), [isLoggedIn, setLoggedIn])}>
      {children}
    </RootContext>
  )
}

export const withRootContextProvider = withProvider(RootContextProvider)

/** Only parts that are drawn apart from the root find nothing here. */
export const useRootContext = () => useContext(RootContext) as RootContextValue
