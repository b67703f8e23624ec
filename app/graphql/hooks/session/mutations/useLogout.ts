import { useApolloClient } from '@apollo/client/react'
import { delay, withTimeout } from 'es-toolkit/promise'
import { disconnectPages } from 'kits/connected-pages/connectedPages'
import { growingPause } from 'kits/http/growingPause'
import { HttpError } from 'kits/http/HttpError'
import { createStore } from 'kits/react-tools/createStore'
import { useStore } from 'kits/react-tools/useStore'
import { endUnaskedWhen, isSessionDead, leaveAtLast, leaveUnsaved } from 'kits/session-native/deadSession'
import { cookiesLoggedIn } from 'kits/session-native/keyStore'
import { leaveNothingBehind } from 'kits/session-native/memberValues'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { tellOtherTabs } from 'kits/session-native/otherTabs'
import { endOutsideScripts } from 'kits/session-native/outsideScripts'
import { prepareToClearKeys } from 'kits/session-native/prepareToClearKeys'
import { reloadApp } from 'kits/session-native/reload'
import { deliverUnsavedWork } from 'kits/session-native/unsavedWork'
import { useSettings } from 'kits/settings-theme/settingsIndex'
import { useEffect, useRef } from 'react'
import { getRestClient } from '~/_helpers/getRestClient'
import { endActivity } from '~/_helpers/idle/activityElsewhere'
import { isClientInUse } from '~/_helpers/idle/lastUse'
import { clearStoredAnswers } from '~/graphql/client/clearStoredAnswers'
import { statusOf } from '~/graphql/client/errorsOf'
import { isClearRefusal } from '~/graphql/client/failurePhrase'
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
  /** Where a newer one has begun. */
  newer?: 'here' | 'elsewhere'
}

/** A session that the server has forgotten is as good as ended. */
function acceptDeadSession(failure: unknown) {
  if (!(failure instanceof HttpError && (failure.status === 401 || failure.status === 403))) throw failure
}

/** Returns what ends the session that the member has now, whichever has begun by the time when the server can be reached. */
function prepareLogout({ hasEnded }: { hasEnded: boolean }) {
  const server = getRestClient()
  // An old tab may notice late that its member has left: they may have signed in anew since, and be at work in another one.
  const clearKeys = prepareToClearKeys({ isForAll: !hasEnded || !isClientInUse() })
  return async (): Promise<Outcome> => {
    try {
      const answer = await server.delete('/login', { no_redirect: '1' }).catch(acceptDeadSession)
      const newer = clearKeys()
      tellOtherTabs('session over')
      if (newer) return { newer }
      endOutsideScripts()
      disconnectPages()
      return { logoutUrl: answer?.logoutUrl }
    } catch (failure) {
      console.error('Error Logging out', (failure as Error).message)
      return { error: failure as Error }
    }
  }
}

/** Somebody has signed in meanwhile. On a page that they use already, nothing is left to do. */
function goOnWithNewSession(begun: 'here' | 'elsewhere' = 'here') {
  // "Back" would come here again, and end that session
  if (window.location.pathname === '/logout') leaveUnsaved(() => window.location.replace('/'))
  else if (begun === 'elsewhere') leaveUnsaved(reloadApp) // who has gone back still sees the last member's screens
}

interface Progress {
  loading: boolean
  error: Error | null
  logoutUrl: string | null
}
const atRest: Progress = { loading: false, error: null, logoutUrl: null }
/** One for the page: whoever goes back from a sign-out that still tries is led to the same one again. */
const progress = createStore(atRest)
const setLogoutUrl = (logoutUrl: string | null) => progress.set({ logoutUrl })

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
  const { loading, error, logoutUrl } = useStore(progress, (state) => state)
  const hasStarted = useRef(false)

  useEffect(() => {
    if (!hasEnded) return
    endActivity() // "Back" leads to no screen of the member's
    return endUnaskedWhen(() => true) // what was unsent waits for them already
  }, [hasEnded])

  useEffect(() => {
    if (!isLoggedIn || hasStarted.current) return
    hasStarted.current = true
    const isAsking = !!progress.get().logoutUrl && !cookiesLoggedIn()
    if (progress.get().loading || isAsking) {
      if (!hasEnded) leaveNothingBehind()
      return
    }
    const atStart = { client, persistor }
    const signOut = async () => {
      if (isSessionDead()) {
        if (!hasEnded) {
          leaveNothingBehind()
          await clearStoredAnswers(persistor)
        }
        return leaveAtLast()
      }
      progress.set({ ...atRest, loading: true })
      const logout = prepareLogout({ hasEnded })
      // while the session is still alive
      await deliverUnsavedWork()
      if (!hasEnded) leaveNothingBehind()
      await deregisterDevice().catch(() => {})
      let outcome = await logout()
      // Nobody may be there to try again: a laptop that wakes up has no connection yet, and its session would go on.
      const isOpen = ({ error }: Outcome) => error instanceof HttpError && !isClearRefusal(error)
      for (let failures = 1; hasEnded && isOpen(outcome) && !isSessionDead(); failures++) {
        progress.set({ error: outcome.error })
        // without a line nobody hears it; a server in trouble hears all pages that were left on
        await delay(growingPause(failures, statusOf(outcome.error) ? 30_000 : 5000))
        outcome = await logout()
      }
      if (outcome.newer) {
        progress.set(atRest)
        return isNativeShell() ? reloadApp() : goOnWithNewSession(outcome.newer)
      }
      progress.set({ error: null })
      // The open websockets speak with the old keys; and changed settings may have replaced the client meanwhile.
      const current = await getClient({ appSettings: settings.app, updateLinksOnly: true }).catch(() => atStart)
      await current.client.clearStore()
      await clearStoredAnswers(current.persistor)
      // The settings at hand are the member's own, language included. They show the sign-in form if no others come in time.
      if (!outcome.error && !isNativeShell()) await withTimeout(refetch, PATIENCE).catch(() => {})
      progress.set({ loading: false, error: outcome.error ?? null, logoutUrl: outcome.logoutUrl || null })
      if (isNativeShell()) return reloadApp()
      if (outcome.error || outcome.logoutUrl) return
      if (cookiesLoggedIn()) goOnWithNewSession()
      else setLoggedIn(false)
    }
    void signOut()
  }, [hasEnded, isLoggedIn, setLoggedIn, deregisterDevice, client, persistor, settings, refetch])

  return { isLoggedIn, setLoggedIn, logoutUrl, setLogoutUrl, loading, error }
}
