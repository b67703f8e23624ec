/*
 * Sends a visitor to the tenant they picked, in one of two ways. A browser leaves for the tenant's
 * own address with the user name in the query, while the native shell stores domain and name and
 * restarts at the login route.
 */
import { LocalStorageKey } from 'kits/session-native/LocalStorageKey'
import { setMainDomain, withScheme } from 'kits/session-native/mainDomain'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { restartAt } from 'kits/session-native/reload'
import { useLocalStorage } from 'kits/settings-theme/useLocalStorage'
import type { SyntheticEvent } from 'react'
import { useLoginContext } from '~/_views/LoginView/LoginContext'
import { loginRoutes } from '~/_views/LoginView/loginRoutes'
import type { AppSite } from '~/graphql/hooks/session/SessionResult'

/** Moves the visitor over to a tenant, with the name that they typed. */
export function useHandleAppRedirect() {
  const { username } = useLoginContext()
  const [, setTempUsername] = useLocalStorage(LocalStorageKey.tempUsername, '')

  const redirectApp = async ({ event, domain }: { event?: SyntheticEvent; domain: AppSite }) => {
    event?.preventDefault()
    // Encoding keeps special characters whole: `a+b` travels as `a%2Bb`.
    if (!isNativeShell())
      return location.assign(`${withScheme(domain.domain_name)}?username=${encodeURIComponent(username)}`)
    // The restart comes last, so that the client begins with both domain and name in place.
    await setMainDomain(domain.domain_name)
    setTempUsername(username)
    restartAt(loginRoutes.login)
  }
  return { redirectApp }
}
