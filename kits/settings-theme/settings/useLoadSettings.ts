import { growingPause } from 'kits/http/growingPause'
import { HttpError } from 'kits/http/HttpError'
import { isSessionDead } from 'kits/session-native/deadSession'
import { cookiesLoggedIn, getCookie } from 'kits/session-native/keyStore'
import { legacyGlobal } from 'kits/session-native/legacyGlobal'
import { getMainDomainAsync } from 'kits/session-native/mainDomain'
import { onNewsOfOtherTabs } from 'kits/session-native/otherTabs'
import { getSessionHeaders } from 'kits/session-native/sessionHeaders'
import { resumeStay } from 'kits/session-native/stay'
import { packUnsavedWork } from 'kits/session-native/unsavedWork'
import { useCallback, useEffect, useRef, useState } from 'react'
import { endDeadSession } from './endDeadSession'
import { toAppSettings, toSettings } from './fetchAppSettings'
import { needsBuiltInSettings, settingsMissing, takeDocument } from './fetchDocument'
import type { AppSettings, Settings } from './types'

export const INVALID_MAIN_DOMAIN = 'INVALID MAIN DOMAIN'

/** What another tab has removed from the lasting store may still stand there when its news comes, for some ms. */
const STORE_DELAY = 100

async function load(): Promise<Settings> {
  const mainDomain = await getMainDomainAsync()
  // Judged are the keys that go out with the request: the stored ones may change until the answer comes.
  const sentKey = needsBuiltInSettings(mainDomain)
    ? getCookie('session_key')
    : getSessionHeaders()['x-vexlo-session-key']
  const document = await takeDocument(mainDomain)
  const settings = toSettings(document)
  if (settings.isAuthenticatedVersion) resumeStay()
  else if (sentKey) await endDeadSession(sentKey)
  legacyGlobal().appSettings = document.app_settings
  return settings
}

const isUnknownDomain = (cause: unknown) => cause instanceof HttpError && cause.status === 404

function describeFailure(cause: unknown) {
  const error = new Error(isUnknownDomain(cause) ? INVALID_MAIN_DOMAIN : settingsMissing.defaultText, { cause })
  if (cause instanceof Error) error.stack = cause.stack // developers see where it began
  return error
}

interface LoadState {
  data?: Settings
  /** Nothing can be shown: stays in view until that has changed. */
  error?: Error
  /** How many loads have failed since the last answer; another follows. */
  failures?: number
  /** Why the last one did. */
  cause?: unknown
}

/** What holds while a load is under way. */
function keepShown({ data, error }: LoadState): LoadState {
  // Those of a member who has signed out still show the sign-in form, but are no member's any more.
  const isLeftOver = data?.isAuthenticatedVersion && !cookiesLoggedIn()
  return { data: isLeftOver ? { ...data, isAuthenticatedVersion: false } : data, error }
}

/** A visitor's settings show nothing to a member who has just signed in. */
const canGoOnWith = (data?: Settings) => !!data && (data.isAuthenticatedVersion || !cookiesLoggedIn())

function settleFailure({ data, error }: LoadState, failures: number, cause: unknown): LoadState {
  if (canGoOnWith(data)) return { data, failures, cause }
  if (failures === 1) return { data, error, failures, cause }
  if (isUnknownDomain(cause)) return { data, error: describeFailure(cause) } // asked again, it would say the same
  return { data, error: error ?? describeFailure(cause), failures, cause }
}

/** In ms. Without a line nobody hears the question; a server in trouble hears those of all open pages. */
const longestPause = (cause: unknown) => (cause instanceof HttpError && !cause.status ? 10_000 : 30_000)

/**
 * Loads the tenant's settings when first used and at every `refetch`. What has been shown stays until it can be replaced:
 * a failed load leaves the old settings in force, or the reason why there are none, and is repeated.
 */
export function useLoadSettings() {
  const [{ data, error, failures, cause }, setState] = useState<LoadState>({})

  const newestLoad = useRef(0)
  /** Also those before a `refetch`: in a long outage the client asks for one now and then. */
  const failuresInARow = useRef(0)
  const loadAgain = useCallback(async (failuresBefore: number) => {
    const number = ++newestLoad.current
    // A member who has stayed on a page without a session keeps what it shows.
    if (isSessionDead()) return
    const change = (next: (before: LoadState) => LoadState) => number === newestLoad.current && setState(next)
    if (!cookiesLoggedIn()) packUnsavedWork() // the member's screens go now
    change(keepShown)
    await load().then(
      (data) => {
        failuresInARow.current = 0
        change(() => ({ data }))
      },
      (cause) => {
        failuresInARow.current++
        change((before) => settleFailure(before, failuresBefore + 1, cause))
      },
    )
  }, [])
  const refetch = useCallback(() => loadAgain(0), [loadAgain])

  useEffect(() => {
    if (!failures) return
    const pause = growingPause((canGoOnWith(data) ? failuresInARow.current : failures) - 1, longestPause(cause))
    const timer = setTimeout(() => void loadAgain(failures), pause)
    return () => clearTimeout(timer)
  }, [data, failures, cause, loadAgain])

  // React mounts everything twice in development; the tenant should be asked once there, too.
  const hasStarted = useRef(false)
  useEffect(() => {
    if (hasStarted.current) return
    hasStarted.current = true
    void refetch()
  }, [refetch])

  useEffect(
    () =>
      onNewsOfOtherTabs('session over', async () => {
        await new Promise((done) => setTimeout(done, STORE_DELAY))
        const key = getSessionHeaders()['x-vexlo-session-key']
        // A tab that had found its session in the lasting store has lost it. Of another one the server tells whether it lives.
        if (key && !cookiesLoggedIn()) void endDeadSession(key)
        else void refetch()
      }),
    [refetch],
  )

  useEffect(() => {
    const worker = navigator.serviceWorker as ServiceWorkerContainer | undefined
    const takeSettings = ({ data: message }: MessageEvent<{ type?: string; appSettings: AppSettings } | undefined>) => {
      if (message?.type !== 'APP_SETTINGS_CHANGED') return
      setState((current) =>
        current.data ? { ...current, data: { ...current.data, app: toAppSettings(message.appSettings) } } : current,
      )
    }
    worker?.addEventListener('message', takeSettings)
    return () => worker?.removeEventListener('message', takeSettings)
  }, [])

  return { data, error, refetch }
}
