import { isNativeShell } from './nativeShell'
import { readStore, removeFromStore, writeStore } from './stores'

const KEY = 'tmp-awaited-sign-on'

/** The form gives up sooner. This counts where the phone has ended the app, whose place the browser has taken. */
const LONGEST_WAIT = 10 * 60_000

/** Notes whether a single sign-on that was begun here is under way elsewhere: in the phone shell a link ends it. */
export function noteAwaitedSignOn(isAwaited: boolean) {
  if (isAwaited && isNativeShell()) writeStore('localStorage', KEY, `${Date.now()}`)
  else removeFromStore('localStorage', KEY)
}

export function isSignOnAwaited() {
  const waited = Date.now() - Number(readStore('localStorage', KEY))
  return waited >= 0 && waited < LONGEST_WAIT
}
