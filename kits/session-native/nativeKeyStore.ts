import { nativeShell } from './nativeShell'
import { writeStore } from './stores'

// Grows with every write and removal, so that a read knows when its answer may be out of date.
let changes = 0

/** A mark of the native store's present state: the returned function tells whether the client has changed it since. */
export function watchNativeStore() {
  const seen = changes
  return () => changes !== seen
}

export async function readNativeStore(key: string): Promise<string | undefined> {
  try {
    return (await nativeShell().keyStore?.get(key)) ?? undefined
  } catch {
    return undefined
  }
}

/** The shell handles requests in their order, so nobody has to wait for a write or a removal. */
export function writeNativeStore(key: string, value: string) {
  changes += 1
  nativeShell()
    .keyStore?.set(key, value)
    .catch(() => {})
}

export function removeFromNativeStore(key: string) {
  changes += 1
  nativeShell()
    .keyStore?.remove(key)
    .catch(() => {})
}

/** Reads the native store and lets the web stores follow it. */
export async function mirrorNativeStore(key: string): Promise<string | undefined> {
  const hasChanged = watchNativeStore()
  const value = await readNativeStore(key)
  // An answer from before a sign-in or sign-out would bring the old session back.
  if (hasChanged()) return mirrorNativeStore(key)
  if (value) {
    writeStore('localStorage', key, value)
    writeStore('sessionStorage', key, value)
  }
  return value
}
