import { createContext, type ReactNode, useContext, useMemo, useState } from 'react'
import { useLocation } from 'react-router'
import { loginRoutesValues } from './loginRoutes'

interface LoginContextValue {
  username: string
  setUsername: (username: string) => void
  /** Where the member wanted to go before signing in. */
  savedRedirect: string
}
const LoginContext = createContext<LoginContextValue | null>(null)
/** Every caller lies inside `LoginView`. */
export const useLoginContext = () => useContext(LoginContext) as LoginContextValue

export function LoginContextProvider({ children }: { children: ReactNode }) {
  const { pathname, search, hash } = useLocation()
  const [username, setUsername] = useState(() => new URLSearchParams(search).get('username') ?? '')
  const [savedRedirect, setSavedRedirect] = useState('/')
  const wanted = pathname === '/logout' ? '/' : pathname + search + hash
  if (!loginRoutesValues.includes(pathname) && wanted !== savedRedirect) setSavedRedirect(wanted)

  const value = useMemo(() => ({ username, setUsername, savedRedirect }), [username, savedRedirect])
  return <LoginContext value={value}>{children}</LoginContext>
}
