import { nativeShell } from './nativeShell'
import { writeStore } from './stores'

/** Reads under way, which all who ask meanwhile share: the store may be slow, and it answers one request after the other. */
const reads = new Map<string, Promise<string | undefined>>()
const changes = new Map<string, number>()

// Older answers may be out of date.
function noteChange(key: string) {
  reads.delete(key)
  changes.set(key, (changes.get(key) ?? 0) + 1)
}

/** A mark of what the native store holds now: the returned function tells whether the client has changed that since. */
export function watchNativeStore(...keys: string[]) {
  const count = () => keys.reduce((sum, key) => sum + (changes.get(key) ?? 0), 0)
  const seen = count()
  return () => count() !== seen
}

async function ask(key: string): Promise<string | undefined> {
  try {
    return (await nativeShell().keyStore?.get(key)) ?? undefined
  } catch {
    return undefined
  }
}

export function readNativeStore(key: string): Promise<string | undefined> {
  const shared = reads.get(key)
  if (shared) return shared
  const read = ask(key).finally(() => {
    if (reads.get(key) === read) reads.delete(key)
  })
  reads.set(key, read)
  return read
}

/** The shell handles requests in their order, so nobody has to wait for a write or a removal. */
export function writeNativeStore(key: string, value: string) {
  noteChange(key)
  nativeShell()
    .keyStore?.set(key, value)
    .catch(() => {})
}

export function removeFromNativeStore(key: string) {
  noteChange(key)
  nativeShell()
    .keyStore?.remove(key)
    .catch(() => {})
}

/** Reads the native store and lets the web stores follow it. */
export async function mirrorNativeStore(key: string): Promise<string | undefined> {
  const hasChanged = watchNativeStore(key)
  const value = await readNativeStore(key)
  // An answer from before a sign-in or sign-out would bring the old session back.
  if (hasChanged()) return mirrorNativeStore(key)
  if (value) {
    writeStore('localStorage', key, value)
    writeStore('sessionStorage', key, value)
  }
  return value
}
