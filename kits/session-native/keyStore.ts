import { expireCookie, readCookie, writeCookie } from './cookies'
import { legacyGlobal } from './legacyGlobal'
import { mirrorNativeStore, removeFromNativeStore, writeNativeStore } from './nativeKeyStore'
import { isNativeShell } from './nativeShell'
import { readStore, removeFromStore, writeStore } from './stores'

export { readNativeStore } from './nativeKeyStore'

/** Session-storage key of the headers that were built from the stored session keys. */
export const HEADER_COPY = '_HEADERS'

/** What another tab, or the next one, finds. */
export const readLasting = (key: string) => readStore('localStorage', key) ?? readCookie(key)

/**
 * Whether somebody else's value would be found. A tab with a session of its own also knows by itself who acts in it; the app of a
 * phone has only one, and finds its parts one by one when it starts.
 */
const isOfOtherTab = (key: string) =>
  key.startsWith('original_') && !isNativeShell() && !!readStore('sessionStorage', 'session_key')

// A tab keeps its own session, even when another tab has left a newer one in the lasting store.
const readWeb = (key: string): string | false =>
  readStore('sessionStorage', key) ?? ((!isOfOtherTab(key) && readLasting(key)) || false)

/** The stored value, or false. In the phone shell a value that only the native store has is found by a later call. */
export function getCookie(key: string): string | false {
  if (isNativeShell()) void mirrorNativeStore(key)
  return readWeb(key)
}

/** In the phone shell the native store alone answers. */
export const getCookieAsync = async (key: string): Promise<string | false | undefined> =>
  isNativeShell() ? mirrorNativeStore(key) : readWeb(key)

/** Keeps the value in every store that the device offers. */
export function setCookie(key: string, value: string) {
  removeFromStore('sessionStorage', HEADER_COPY)
  writeStore('localStorage', key, value)
  writeStore('sessionStorage', key, value)
  writeNativeStore(key, value)
  writeCookie(key, value)
}

export function deleteCookies(keys: readonly string[]) {
  removeFromStore('sessionStorage', HEADER_COPY)
  for (const key of keys) {
    try {
      removeFromStore('localStorage', key)
      removeFromStore('sessionStorage', key)
      removeFromNativeStore(key)
      expireCookie(key)
    } catch (error) {
      const message = (error as Error | undefined)?.message ?? 'No error'
      console.error(`error while removing cookie [${key}] [${message}]`)
    }
  }
}

export const getSessionKey = () => getCookie('session_key')
export const getSharedKey = () => getCookie('shared_key')
export const cookiesLoggedIn = () => Boolean(getSessionKey() && getSharedKey())

/** Under this name the data client has the browser keep answers, where a developer wants it. */
export const KEPT_ANSWERS = 'apollo-cache-persist'

export const SESSION_KEYS = [
  'session_key',
  'shared_key',
  'original_session_key',
  'original_shared_key',
  'original_user_id',
]

/** Signs the device out; the tenant's address stays, so that its sign-in form comes next. */
export const clearSessionKeys = () => deleteCookies(SESSION_KEYS)

legacyGlobal().getCookie = getCookie
