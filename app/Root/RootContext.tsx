import { withProvider } from 'kits/react-tools/withProvider'
import { isSessionDead } from 'kits/session-native/deadSession'
import { cookiesLoggedIn, getSessionKey } from 'kits/session-native/keyStore'
import { reloadApp } from 'kits/session-native/reload'
import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react'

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
  const [isLoggedIn, setLoggedIn] = useState(cookiesLoggedIn)
  useLeaveOldSession(isLoggedIn)
  return <RootContext value={useMemo(() => ({ isLoggedIn, setLoggedIn }), [isLoggedIn])}>{children}</RootContext>
}

export const withRootContextProvider = withProvider(RootContextProvider)

/** Only parts that are drawn apart from the root find nothing here. */
export const useRootContext = () => useContext(RootContext) as RootContextValue
