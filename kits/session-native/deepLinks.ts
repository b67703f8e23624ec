import type { AppHistory } from 'kits/router/history'
import { useEffect } from 'react'
import { appendQueryParams, haveSameOrigin } from './addresses'
import { noteAwaitedSignOn } from './awaitedSignOn'
import { endSession, isSessionDead } from './deadSession'
import { clearSessionKeys, getCookie, setCookie } from './keyStore'
import { getLinkedDomain, getMainDomain, setMainDomain, withScheme } from './mainDomain'
import { openExternal } from './NativeContext/openExternal'
import { isNativeShell, nativeShell } from './nativeShell'
import { restartAt } from './reload'
import { getStay } from './stay'
import { deliverUnsavedWork, settleUnsavedWork } from './unsavedWork'

/** Who may hear of a link: a sign-in screen by its state setters, the routes by their history. */
interface LinkReceiver {
  setError?: (error: Error) => void
  setResponse?: (response: { success: true }) => void
  setWait?: (isWaiting: boolean) => void
  history?: Pick<AppHistory, 'push'>
}

interface LinkedSession {
  sessionKey: string
  sharedKey: string
  mainDomain: string
}

function keepSession({ sessionKey, sharedKey, mainDomain }: LinkedSession) {
  clearSessionKeys() // the one to which an administrator could return isn't this member's
  setCookie('session_key', sessionKey)
  setCookie('shared_key', sharedKey)
  if (mainDomain !== getMainDomain()) void setMainDomain(mainDomain)
  noteAwaitedSignOn(false)
}

/** Everything on the screen belongs to the session before: what is unsent goes out with that, or waits for its member. */
async function startAnewWith(session: LinkedSession, path: string) {
  const leave = () => restartAt(path)
  if (!isSessionDead()) {
    nativeShell().splashScreen?.show()
    await deliverUnsavedWork()
  }
  if (!/^\/*(\?|$)/.test(path)) getStay().isCalledAway = true // the link names a route
  endSession(leave)
  keepSession(session)
  await settleUnsavedWork()
  leave()
}

/** The screen's address is shown, and goes along with some messages: the session's keys may not stand in it. */
const withoutKeys = (path: string) => path.replace(/\b(session|shared)_key=[^&#]*&?/g, '').replace(/[?&]+(?=#|$)/, '')

function receive(url: string, { setError, setResponse, setWait, history }: LinkReceiver) {
  const scheme = `${nativeShell().build?.bundleId.replaceAll('.', '')}:`
  if (!url.startsWith(scheme) || !URL.canParse(url)) return
  const path = withoutKeys(url.slice(`${scheme}/`.length + 1))
  const query = new URL(url).searchParams
  const mainAddress = query.get('vapMainUrl')
  const linkedDomain = mainAddress ? getLinkedDomain(mainAddress) : getMainDomain()
  // Anybody can write a link. Where it names a foreign host, nothing of it counts.
  if (linkedDomain === undefined) return

  const storedSession = getCookie('session_key')
  const storedShared = getCookie('shared_key')
  const hasKeys = Boolean(query.get('session_key') || query.get('shared_key'))
  const sessionKey = hasKeys ? query.get('session_key') : storedSession
  const sharedKey = hasKeys ? query.get('shared_key') : storedShared
  const mainDomain = hasKeys ? linkedDomain : getMainDomain()

  const continuation = query.get('tmpSsoRedirect')
  if (continuation && !sharedKey) setCookie('tmp-sso-redirect', continuation)
  // The session goes along, so only the tenant's own host may get it. Builds for one tenant know it without storing it.
  const tenant = hasKeys && mainAddress ? withScheme(mainAddress) : mainDomain
  if (continuation && sharedKey && haveSameOrigin(continuation, tenant))
    setTimeout(() => openExternal(appendQueryParams(continuation, { shared_key: sharedKey })), 10)

  if (sessionKey && sharedKey) {
    const isStored = sessionKey === storedSession && sharedKey === storedShared && mainDomain === getMainDomain()
    if (setWait && setResponse) {
      keepSession({ sessionKey, sharedKey, mainDomain })
      setWait(false)
      setResponse({ success: true })
    } else if (!isStored || isSessionDead()) void startAnewWith({ sessionKey, sharedKey, mainDomain }, path)
    else if (path) history?.push(path)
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
