/*
 * Opens the sign-on pages in a window of the phone shell and waits for session keys to come out of
 * it. Each finished load runs a script in the page, which posts the two keys if it finds both. The
 * message handler stores them, closes the window and reports success. The exit handler ends the
 * waiting too, and tells of a failure only if no session key is stored by then.
 */
import { getSessionKey, setCookie } from 'kits/session-native/keyStore'
import { legacyGlobal } from 'kits/session-native/legacyGlobal'
import { IN_APP_WINDOW_CHANNEL, nativeShell } from 'kits/session-native/nativeShell'
import { isTenantAddress } from '~/_helpers/isTenantAddress'
import { PhraseError } from '~/_translate/PhraseError'
import type { SessionResult } from '~/graphql/hooks/session/SessionResult'
import { toOptionsString } from './windowOptions'

const EXTERNAL_BLANK_OPTIONS = {
  suppressesIncrementalRendering: 'yes',
  hidenavigationbuttons: 'yes',
  toolbar: 'yes',
  enableViewportScale: 'yes',
  clearcache: 'yes',
  clearsessioncache: 'yes',
  hardwareback: 'no',
  location: 'yes',
  usewkwebview: 'yes',
  presentationstyle: 'formsheet',
  closebuttoncaption: 'cancel',
}
const blankOptionsString = toOptionsString(EXTERNAL_BLANK_OPTIONS)

/** Runs in the window's pages: the tenant's client, once signed in there, hands over its session. */
export const checkIfLoggedInScriptText = `(() => {
  const getCookie = window.VEXLO?.getCookie
  const channel = window.webkit?.messageHandlers?.${IN_APP_WINDOW_CHANNEL}
  if (!getCookie || !channel) return
  const sharedKey = getCookie('shared_key')
  const sessionKey = getCookie('session_key')
  if (sharedKey && sessionKey) channel.postMessage(JSON.stringify({ sharedKey, sessionKey }))
})()`

interface InAppSignOn {
  ssoAuthNativeUrl: string
  setResponse: (response: SessionResult) => void
  setWait: (wait: boolean) => void
  setError: (error: Error) => void
}

/** Signs on in a window over the client. */
export function openInAppSSOWindow({ ssoAuthNativeUrl, setResponse, setWait, setError }: InAppSignOn) {
  const ssoWindow = nativeShell().browser?.open(ssoAuthNativeUrl, '_blank', blankOptionsString)
  if (!ssoWindow) throw new Error('The phone shell opened no window.')
  legacyGlobal().ssoWindowRef = ssoWindow

  // Every page on the way can post a message; only those of the tenant may name a session.
  let isTenantPage = false
  ssoWindow.on('loadstart', () => {
    // Falls as soon as the next page begins to load, so a message posted between two pages counts
    // for nothing.
    isTenantPage = false
  })
  ssoWindow.on('loadstop', ({ url }) => {
    isTenantPage = !!url && isTenantAddress(url)
    ssoWindow.runScript(checkIfLoggedInScriptText)
  })
  ssoWindow.on('message', ({ data }) => {
    const { sessionKey, sharedKey } = (data ?? {}) as { sessionKey?: string; sharedKey?: string }
    // Both keys or nothing: a message with only one of them stores nothing and leaves the window
    // open.
    if (!isTenantPage || !sessionKey || !sharedKey) return
    // Stored before the window closes, since the exit handler looks for the session key to tell a
    // finished sign-on from a window closed by hand.
    setCookie('session_key', sessionKey)
    setCookie('shared_key', sharedKey)
    ssoWindow.close()
    delete legacyGlobal().ssoWindowRef
    setResponse({ success: true })
    setWait(false)
  })
  ssoWindow.on('exit', () => {
    if (!getSessionKey())
      setError(new PhraseError('outside_sign_in_failed', 'External sign-in page failed. Please try again.'))
    setWait(false)
  })
}
