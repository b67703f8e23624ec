import { useApolloClient } from '@apollo/client/react'
import { HttpError } from 'kits/http/httpClient'
import { clearSessionKeys } from 'kits/session-native/keyStore'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { reloadApp } from 'kits/session-native/reload'
import { useSettings } from 'kits/settings-theme/settingsIndex'
import { useEffect, useRef, useState } from 'react'
import { getRestClient } from '~/_helpers/getRestClient'
import { useNativePushNotifications } from '~/mobile/useNativePushNotifications'
import { useRootContext } from '~/Root/RootContext'

/** Ends the session on the server; an error when it may still be alive there. */
async function logout(): Promise<Error | undefined> {
  try {
    await getRestClient().delete('/login', { no_redirect: '1' })
  } catch (failure) {
    // A session that the server has forgotten is as good as ended.
    if (!(failure instanceof HttpError && (failure.status === 401 || failure.status === 403))) {
      console.error('Error Logging out', (failure as Error).message)
      return failure as Error
    }
  }
  clearSessionKeys()
}

/** Signs the member out as soon as the screen that uses it is shown. */
export function useLogout() {
  const { isLoggedIn, setLoggedIn } = useRootContext()
  const { deregisterDevice } = useNativePushNotifications()
  const client = useApolloClient()
  const { refetch } = useSettings()
  const [error, setError] = useState<Error | null>(null)
  const [loading, setLoading] = useState(false)
  const hasStarted = useRef(false)

  useEffect(() => {
    if (!isLoggedIn || hasStarted.current) return
    hasStarted.current = true
    const signOut = async () => {
      setLoading(true)
      await deregisterDevice().catch(() => {}) // while the session is still alive
      const failure = await logout()
      await client.clearStore()
      // The settings at hand are the member's own, language included.
      if (!failure && !isNativeShell()) await refetch()
      setLoading(false)
      if (failure) setError(failure)
      else setLoggedIn(false)
      if (isNativeShell()) reloadApp()
    }
    void signOut()
  }, [isLoggedIn, setLoggedIn, deregisterDevice, client, refetch])

  return { isLoggedIn, setLoggedIn, loading, error }
}
