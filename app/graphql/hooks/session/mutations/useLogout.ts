import { useApolloClient } from '@apollo/client/react'
import { delay, withTimeout } from 'es-toolkit/promise'
import { disconnectPages } from 'kits/connected-pages/connectedPages'
import { growingPause } from 'kits/http/growingPause'
import { HttpError, isUnanswered } from 'kits/http/HttpError'
import { isSessionDead, leaveAtLast } from 'kits/session-native/deadSession'
import { clearSessionKeys } from 'kits/session-native/keyStore'
import { leaveNothingBehind } from 'kits/session-native/memberValues'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { tellOtherTabs } from 'kits/session-native/otherTabs'
import { endOutsideScripts } from 'kits/session-native/outsideScripts'
import { reloadApp } from 'kits/session-native/reload'
import { deliverUnsavedWork } from 'kits/session-native/unsavedWork'
import { useSettings } from 'kits/settings-theme/settingsIndex'
import { useEffect, useRef, useState } from 'react'
import { getRestClient } from '~/_helpers/getRestClient'
import { clearStoredAnswers } from '~/graphql/client/clearStoredAnswers'
import { getClient } from '~/graphql/client/getClient'
import { usePersistor } from '~/graphql/client/PersistorContext'
import { useNativePushNotifications } from '~/mobile/useNativePushNotifications'
import { useRootContext } from '~/Root/RootContext'

/** How long the sign-in form may wait for its settings. */
const PATIENCE = 5000

interface Outcome {
  /** Where the member's sign-in provider ends its own session. */
  logoutUrl?: string
  /** The session may still be alive on the server. */
  error?: Error
}

/** A session that the server has forgotten is as good as ended. */
function acceptDeadSession(failure: unknown) {
  if (!(failure instanceof HttpError && (failure.status === 401 || failure.status === 403))) throw failure
}

async function logout(): Promise<Outcome> {
  try {
    const answer = await getRestClient().delete('/login', { no_redirect: '1' }).catch(acceptDeadSession)
    clearSessionKeys()
    tellOtherTabs('session over')
    endOutsideScripts()
    disconnectPages()
    return { logoutUrl: answer?.logoutUrl }
  } catch (failure) {
    console.error('Error Logging out', (failure as Error).message)
    return { error: failure as Error }
  }
}

/**
 * Signs the member out as soon as the screen that uses it is shown. With a `logoutUrl` it is for that screen to end with
 * `setLoggedIn(false)`. What a session that `hasEnded` by itself has left unsaved waits for the member.
 */
export function useLogout(hasEnded: boolean) {
  const { isLoggedIn, setLoggedIn } = useRootContext()
  const { deregisterDevice } = useNativePushNotifications()
  const client = useApolloClient()
  const persistor = usePersistor()
  const { settings, refetch } = useSettings()
  const [error, setError] = useState<Error | null>(null)
  const [loading, setLoading] = useState(false)
  const [logoutUrl, setLogoutUrl] = useState<string | null>(null)
  const hasStarted = useRef(false)

  useEffect(() => {
    if (!isLoggedIn || hasStarted.current) return
    hasStarted.current = true
    const atStart = { client, persistor }
    const signOut = async () => {
      if (isSessionDead()) {
        if (!hasEnded) {
          leaveNothingBehind()
          await clearStoredAnswers(persistor)
        }
        return leaveAtLast()
      }
      setLoading(true)
      // while the session is still alive
      await deliverUnsavedWork()
      if (!hasEnded) leaveNothingBehind()
      await deregisterDevice().catch(() => {})
      let outcome = await logout()
      // Nobody may be there to try again: a laptop that wakes up has no connection yet, and its session would go on.
      for (let failures = 1; hasEnded && isUnanswered(outcome.error) && !isSessionDead(); failures++) {
        setError(outcome.error)
        await delay(growingPause(failures, 5000))
        outcome = await logout()
      }
      setError(null)
      // The open websockets speak with the old keys; and changed settings may have replaced the client meanwhile.
      const current = await getClient({ appSettings: settings.app, updateLinksOnly: true }).catch(() => atStart)
      await current.client.clearStore()
      await clearStoredAnswers(current.persistor)
      // The settings at hand are the member's own, language included. They show the sign-in form if no others come in time.
      if (!outcome.error && !isNativeShell()) await withTimeout(refetch, PATIENCE).catch(() => {})
      setLoading(false)
      if (outcome.error) setError(outcome.error)
      else if (outcome.logoutUrl) setLogoutUrl(outcome.logoutUrl)
      else setLoggedIn(false)
      if (isNativeShell()) reloadApp()
    }
    void signOut()
  }, [hasEnded, isLoggedIn, setLoggedIn, deregisterDevice, client, persistor, settings, refetch])

  return { isLoggedIn, setLoggedIn, logoutUrl, setLogoutUrl, loading, error }
}
