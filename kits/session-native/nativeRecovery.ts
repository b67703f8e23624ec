import { getMainDomainAsync } from './mainDomain'
import { readNativeStore, watchNativeStore } from './nativeKeyStore'
import { writeStore } from './stores'

let running: Promise<boolean> | undefined

/** Resolves with true when a recovery that is under way is about to reload the page. */
export const isAboutToReload = async () => (await running) ?? false

async function recover(): Promise<boolean> {
  const hasChanged = watchNativeStore('main_domain', 'session_key', 'shared_key')
  const mainDomain = await getMainDomainAsync()
  const sessionKey = await readNativeStore('session_key')
  const sharedKey = await readNativeStore('shared_key')
  if (!mainDomain || !sessionKey || !sharedKey || hasChanged()) return false
  const isKept = [
    writeStore('localStorage', 'main_domain', mainDomain),
    writeStore('localStorage', 'session_key', sessionKey),
    writeStore('localStorage', 'shared_key', sharedKey),
  ].every(Boolean)
  // What a full store refuses would be missing again after the reload, and so on for ever.
  return isKept
}

/**
 * When the web view has lost the session while the phone shell still holds it, the client starts again signed in.
 * Resolves with true when the page is about to reload. Calls made meanwhile share one recovery.
 */
export function recoverNativeSession(): Promise<boolean> {
  running ??= recover().then((isRecovered) => {
    if (!isRecovered) running = undefined
    else
      setTimeout(() => {
        running = undefined
        window.location.reload()
      }, 10)
    return isRecovered
  })
  return running
}
