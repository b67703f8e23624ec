import { noteAwaitedSignOn } from 'kits/session-native/awaitedSignOn'
import { getCookie } from 'kits/session-native/keyStore'
import { LocalStorageKey } from 'kits/session-native/LocalStorageKey'
import { expectAt } from 'kits/session-native/packing'
import { getStay } from 'kits/session-native/stay'
import { getWantedPath, keepWantedPath } from 'kits/session-native/wantedPath'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useLocalStorage } from 'kits/settings-theme/useLocalStorage'
import { createContext, type ReactNode, useCallback, useContext, useEffect, useMemo, useState } from 'react'
import { Navigate, useLocation, useNavigationType } from 'react-router'
import { LoginFormVersion, versionMap } from './LoginFormVersion'
import { loginRoutes } from './loginRoutes'
import { signInPaths, wantedPath } from './wantedPath'

/** Why the server's sign-in pages sent the member back without a session. */
export const OUTSIDE_MESSAGE = 'tmp-info_message'

interface LoginContextValue {
  /** Typed on any of the signed-out screens. */
  username: string
  setUsername: (username: string) => void
  /** The reset token of a mailed link. */
  token: string | null
  formAlternativeVersion: LoginFormVersion | null
  /** Where the member wanted to go before signing in. */
  savedRedirect: string
  /** A single sign-on is under way elsewhere. */
  wait: boolean
  setWait: (wait: boolean) => void
  /** How often one has ended, also after the member had given it up. */
  endedWaits: number
  /** After these failures of a form, a sign-in that nobody had asked for was refused, too. */
  refusedTries: Set<string>
}
const LoginContext = createContext<LoginContextValue | null>(null)
/** Every caller lies inside `LoginView`. */
export const useLoginContext = () => useContext(LoginContext) as LoginContextValue

export function LoginContextProvider({ children }: { children: ReactNode }) {
  const { vapp_id } = useAppSettings()
  const location = useLocation()
  const query = new URLSearchParams(location.search)
  const token = query.get('pw_token')
  const [username, setUsername] = useState(query.get('username') ?? '')
  const [savedRedirect, setSavedRedirect] = useState(() => getWantedPath() ?? '/')
  const [wait, setIsWaiting] = useState(false)
  const [endedWaits, setEndedWaits] = useState(0)
  const [refusedTries] = useState(() => new Set<string>())
  const setWait = useCallback((wait: boolean) => {
    setIsWaiting(wait)
    noteAwaitedSignOn(wait)
    if (!wait) setEndedWaits((before) => before + 1)
  }, [])
  const [tempUsername, setTempUsername] = useLocalStorage(LocalStorageKey.tempUsername, '')

  const wanted = wantedPath(location)
  const isSignInScreen = signInPaths.includes(location.pathname)
  /** Where the page's last member was, be it by the browser's buttons. Only a link in a text of the tenant leads elsewhere. */
  const [start] = useState(location.key)
  const isByLink = useNavigationType() === 'PUSH' && location.key !== start
  const isLastMembers = !!getStay().owner && !isByLink
  // A single sign-on that has failed ends at the start page: nobody wants to go there.
  const isWish = !isSignInScreen && !isLastMembers && (wanted !== '/' || !getCookie(OUTSIDE_MESSAGE))
  if (isWish && wanted !== savedRedirect) setSavedRedirect(wanted)
  useEffect(() => {
    keepWantedPath(savedRedirect)
    // The sign-out after the end of a session leads there as well.
    expectAt(savedRedirect)
  }, [savedRedirect])

  // Typed into the app finder, which then loaded the client anew for the member's tenant.
  useEffect(() => {
    if (!tempUsername) return
    setUsername(tempUsername)
    setTempUsername('')
  }, [tempUsername, setTempUsername])

  const formAlternativeVersion =
    Object.values(LoginFormVersion).find((version) => versionMap[version].includes(vapp_id)) ?? null
  const value = useMemo(
    () => ({
      username,
      setUsername,
      token,
      formAlternativeVersion,
      savedRedirect,
      wait,
      setWait,
      endedWaits,
      refusedTries,
    }),
    [username, token, formAlternativeVersion, savedRedirect, wait, setWait, endedWaits, refusedTries],
  )

  if (token) {
    const name = query.get('username')
    const reset = new URLSearchParams({ token, ...(name && { username: name }) })
    return <Navigate replace to={`${loginRoutes.newPassword}?${reset}`} />
  }
  return <LoginContext value={value}>{children}</LoginContext>
}
