import type { AppHistory } from 'kits/router/history'
import { useEffect } from 'react'
import { appendQueryParams, haveSameOrigin } from './addresses'
import { getCookie, setCookie } from './keyStore'
import { getMainDomain, setMainDomain, withScheme } from './mainDomain'
import { openExternal } from './NativeContext/openExternal'
import { isNativeShell, nativeShell } from './nativeShell'
import { endOutsideScripts } from './outsideScripts'
import { restartAt } from './reload'

/** Who may hear of a link: a sign-in screen by its state setters, the routes by their history. */
interface LinkReceiver {
  setError?: (error: Error) => void
  setResponse?: (response: { success: true }) => void
  setWait?: (isWaiting: boolean) => void
  history?: Pick<AppHistory, 'push'>
}

function receive(url: string, { setError, setResponse, setWait, history }: LinkReceiver) {
  const scheme = `${nativeShell().build?.bundleId.replaceAll('.', '')}:`
  if (!url.startsWith(scheme) || !URL.canParse(url)) return
  const path = url.slice(`${scheme}/`.length + 1)
  const query = new URL(url).searchParams
  const storedSession = getCookie('session_key')
  const storedShared = getCookie('shared_key')

  const hasKeys = Boolean(query.get('session_key') || query.get('shared_key'))
  const sessionKey = hasKeys ? query.get('session_key') : storedSession
  const sharedKey = hasKeys ? query.get('shared_key') : storedShared
  const mainAddress = hasKeys && query.get('vapMainUrl')

  const continuation = query.get('tmpSsoRedirect')
  if (continuation && !sharedKey) setCookie('tmp-sso-redirect', continuation)
  // The session goes along, so only the tenant's own host may get it. Builds for one tenant know it without storing it.
  const tenant = mainAddress ? withScheme(mainAddress) : getMainDomain()
  if (continuation && sharedKey && haveSameOrigin(continuation, tenant))
    setTimeout(() => openExternal(appendQueryParams(continuation, { shared_key: sharedKey })), 10)

  if (sessionKey && sharedKey) {
    setCookie('session_key', sessionKey)
    setCookie('shared_key', sharedKey)
    if (mainAddress) void setMainDomain(mainAddress)
    if (setWait && setResponse) {
      setWait(false)
      setResponse({ success: true })
    }
    // Everything on the screen belongs to the session before.
    else if (sessionKey !== storedSession || sharedKey !== storedShared) {
      endOutsideScripts()
      restartAt(path)
    } else if (path) history?.push(path)
  } else if (query.get('error_msg')) setError?.(new Error(query.get('error_msg') ?? ''))
}

/** Handles a link that the phone shell was opened with: it may sign the member in, report an error or open a route. */
export function handleOpenURL({ url, ...receiver }: LinkReceiver & { url: string }) {
  if (isNativeShell()) setTimeout(() => receive(url, receiver), 10)
}

const receivers = new Set<LinkReceiver>()
const openLink = (url: string) => handleOpenURL({ url, ...Object.assign({}, ...receivers) })

/**
 * Takes the shell's links while mounted. The sign-in screens lie inside the shell's provider, which has the history:
 * a link reaches whatever either of them gives.
 */
export function useHandleOpenURL(receiver: LinkReceiver) {
  useEffect(() => {
    receivers.add(receiver)
    window.handleOpenURL = openLink
    return () => {
      receivers.delete(receiver)
    }
  })
}
