import { legacyGlobal } from './legacyGlobal'
import { isNativeShell } from './nativeShell'

type StoreName = 'localStorage' | 'sessionStorage'

// Only touching a store tells whether the browser lets the page use it.
const open = (name: StoreName): Storage | undefined => {
  try {
    return window[name] ?? undefined
  } catch {
    return undefined
  }
}

export const isSessionStorageAvailable = () => open('sessionStorage') !== undefined

/** A tenant may keep web sessions out of the lasting store; the phone shell always uses it. */
export const isLocalStorageAvailable = () =>
  open('localStorage') !== undefined && (isNativeShell() || legacyGlobal().appSettings?.prefer_session_storage !== 1)

const isAvailable = { localStorage: isLocalStorageAvailable, sessionStorage: isSessionStorageAvailable }

export const readStore = (name: StoreName, key: string) =>
  isAvailable[name]() ? open(name)?.getItem(key) || undefined : undefined

/** Tells whether the value was kept: a full store refuses it. */
export function writeStore(name: StoreName, key: string, value: string): boolean {
  if (!isAvailable[name]()) return false
  try {
    open(name)?.setItem(key, value)
    return true
  } catch {
    return false
  }
}

/** All that it holds, even where the tenant's settings exclude it. */
export const entriesOf = (name: StoreName): Record<string, string> => ({ ...open(name) })

/** Removes the key even from a store that the tenant's settings exclude. */
export const removeFromStore = (name: StoreName, key: string) => open(name)?.removeItem(key)
