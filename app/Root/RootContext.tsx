import { withProvider } from 'kits/react-tools/withProvider'
import { cookiesLoggedIn } from 'kits/session-native/keyStore'
import { createContext, type ReactNode, useContext, useMemo, useState } from 'react'

interface RootContextValue {
  isLoggedIn: boolean
  setLoggedIn: (isLoggedIn: boolean) => void
}
const RootContext = createContext<RootContextValue | undefined>(undefined)

/** The one switch between the sign-in screens and the signed-in client. */
export function RootContextProvider({ children }: { children: ReactNode }) {
  const [isLoggedIn, setLoggedIn] = useState(cookiesLoggedIn)
  return <RootContext value={useMemo(() => ({ isLoggedIn, setLoggedIn }), [isLoggedIn])}>{children}</RootContext>
}

export const withRootContextProvider = withProvider(RootContextProvider)

/** Only parts that are drawn apart from the root find nothing here. */
export const useRootContext = () => useContext(RootContext) as RootContextValue
