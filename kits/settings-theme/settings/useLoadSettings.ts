import { HttpError } from 'kits/http/httpClient'
import { getCookie } from 'kits/session-native/keyStore'
import { legacyGlobal } from 'kits/session-native/legacyGlobal'
import { getMainDomainAsync } from 'kits/session-native/mainDomain'
import { getSessionHeaders } from 'kits/session-native/sessionHeaders'
import { useCallback, useEffect, useRef, useState } from 'react'
import { endDeadSession } from './endDeadSession'
import { fetchDocument, needsBuiltInSettings, toSettings } from './fetchAppSettings'
import type { AppSettings, Settings } from './types'

export const INVALID_MAIN_DOMAIN = 'INVALID MAIN DOMAIN'

async function load(): Promise<Settings> {
  const mainDomain = await getMainDomainAsync()
  // Judged are the keys that go out with the request: the stored ones may change until the answer comes.
  const sentKey = needsBuiltInSettings(mainDomain)
    ? getCookie('session_key')
    : getSessionHeaders()['x-vexlo-session-key']
  const document = await fetchDocument(mainDomain)
  const settings = toSettings(document)
  if (sentKey && !settings.isAuthenticatedVersion) await endDeadSession(sentKey)
  legacyGlobal().appSettings = document.app_settings
  return settings
}

function describeFailure(cause: unknown) {
  const isUnknownDomain = cause instanceof HttpError && cause.status === 404
  const error = new Error(isUnknownDomain ? INVALID_MAIN_DOMAIN : 'Loading of app settings has failed.', { cause })
  if (cause instanceof Error) error.stack = cause.stack // developers see where it began
  return error
}

interface LoadState {
  loading: boolean
  error?: Error
  data?: Settings
}

/** Loads the tenant's settings when first used and at every `refetch`; the last answer to arrive holds. */
export function useLoadSettings() {
  const [state, setState] = useState<LoadState>({ loading: true })

  const refetch = useCallback(async () => {
    setState(({ data }) => ({ loading: true, data }))
    try {
      const data = await load()
      setState({ loading: false, data })
    } catch (cause) {
      setState(({ data }) => ({ loading: false, data, error: describeFailure(cause) }))
    }
  }, [])

  // React mounts everything twice in development; the tenant should be asked once there, too.
  const hasStarted = useRef(false)
  useEffect(() => {
    if (hasStarted.current) return
    hasStarted.current = true
    void refetch()
  }, [refetch])

  useEffect(() => {
    const worker = navigator.serviceWorker as ServiceWorkerContainer | undefined
    const takeSettings = ({ data: message }: MessageEvent<{ type?: string; appSettings: AppSettings } | undefined>) => {
      if (message?.type !== 'APP_SETTINGS_CHANGED') return
      setState((current) =>
        current.data ? { ...current, data: { ...current.data, app: message.appSettings } } : current,
      )
    }
    worker?.addEventListener('message', takeSettings)
    return () => worker?.removeEventListener('message', takeSettings)
  }, [])

  return { ...state, refetch }
}
