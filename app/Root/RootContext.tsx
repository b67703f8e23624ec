import { withProvider } from 'kits/react-tools/withProvider'
import { isSessionDead, leaveUnsaved } from 'kits/session-native/deadSession'
import { cookiesLoggedIn, getSessionKey } from 'kits/session-native/keyStore'
import { endOutsideScripts } from 'kits/session-native/outsideScripts'
import { reloadApp } from 'kits/session-native/reload'
import { createContext, type ReactNode, useCallback, useContext, useEffect, useMemo, useState } from 'react'

interface RootContextValue {
  isLoggedIn: boolean
  setLoggedIn: (isLoggedIn: boolean) => void
}
const RootContext = createContext<RootContextValue | undefined>(undefined)

/** The browser's back button brings a page back as it was left, be it with the screens of a member who has signed out. */
function useLeaveOldSession(isLoggedIn: boolean) {
  useEffect(() => {
    if (!isLoggedIn) return
    let key: string | false
    const handlePageHide = () => {
      key = getSessionKey()
    }
    const handlePageShow = ({ persisted }: PageTransitionEvent) => {
      if (!persisted || (key === getSessionKey() && !isSessionDead())) return
      document.body.hidden = true
      endOutsideScripts()
      reloadApp()
    }
    window.addEventListener('pagehide', handlePageHide)
    window.addEventListener('pageshow', handlePageShow)
    return () => {
      window.removeEventListener('pagehide', handlePageHide)
      window.removeEventListener('pageshow', handlePageShow)
    }
  }, [isLoggedIn])
}

/** The one switch between the sign-in screens and the signed-in client. */
export function RootContextProvider({ children }: { children: ReactNode }) {
  const [isLoggedIn, setIsLoggedIn] = useState(cookiesLoggedIn)
  const setLoggedIn = useCallback((isLoggedIn: boolean) => {
    if (isLoggedIn || !endOutsideScripts()) return setIsLoggedIn(isLoggedIn)
    // The sign-out has waited for what is unsaved: whoever were asked now, and stayed, would never get to the sign-in.
    leaveUnsaved(reloadApp)
  }, [])
  useLeaveOldSession(isLoggedIn)
  return (
    <RootContext value={useMemo(() => ({ isLoggedIn, setLoggedIn }), [isLoggedIn, setLoggedIn])}>
      {children}
    </RootContext>
  )
}

export const withRootContextProvider = withProvider(RootContextProvider)

/** Only parts that are drawn apart from the root find nothing here. */
export const useRootContext = () => useContext(RootContext) as RootContextValue
