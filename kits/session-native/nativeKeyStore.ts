import { nativeShell } from './nativeShell'
import { writeStore } from './stores'

// Reads under way, which all who ask meanwhile share: the store may be slow, and it answers one request after the other.
// Every write and removal begins a new list, since older answers may be out of date.
let reads = new Map<string, Promise<string | undefined>>()

/** A mark of the native store's present state: the returned function tells whether the client has changed it since. */
export function watchNativeStore() {
  const seen = reads
  return () => reads !== seen
}

async function ask(key: string): Promise<string | undefined> {
  try {
    return (await nativeShell().keyStore?.get(key)) ?? undefined
  } catch {
    return undefined
  }
}

export function readNativeStore(key: string): Promise<string | undefined> {
  const current = reads
  const read = current.get(key) ?? ask(key).finally(() => current.delete(key))
  current.set(key, read)
  return read
}

/** The shell handles requests in their order, so nobody has to wait for a write or a removal. */
export function writeNativeStore(key: string, value: string) {
  reads = new Map()
  nativeShell()
    .keyStore?.set(key, value)
    .catch(() => {})
}

export function removeFromNativeStore(key: string) {
  reads = new Map()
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
