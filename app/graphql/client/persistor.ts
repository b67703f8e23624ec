import type { ApolloCache } from '@apollo/client'
import { KEPT_ANSWERS } from 'kits/session-native/keyStore'
import { LocalStorageKey } from 'kits/session-native/LocalStorageKey'
import { isDevelopersPage } from 'kits/session-native/nativeShell'
import { isLocalStorageAvailable, readStore, removeFromStore } from 'kits/session-native/stores'

/** Keeps a copy of the cache on the device. */
export interface Persistor {
  restore(): Promise<void>
  persist(): Promise<void>
  pause(): void
  resume(): void
  purge(): Promise<void>
}

const nothing = async () => {}
const idle: Persistor = { restore: nothing, persist: nothing, pause() {}, resume() {}, purge: nothing }

/** Only developers may: members' messages never reach the disk of a device. */
export const mayKeepCache = isDevelopersPage

/** Keeps the cache where a developer wants it, by a preference; where nobody may, it does nothing. */
export async function createPersistor(cache: ApolloCache): Promise<Persistor> {
  if (!mayKeepCache() || !isLocalStorageAvailable()) return idle
  // The client waits for this function, but for the code of others only where something is kept.
  let library: Promise<Persistor> | undefined
  const load = async () => {
    const { CachePersistor, LocalStorageWrapper } = await import('apollo3-cache-persist')
    const loaded = new CachePersistor({ cache, storage: new LocalStorageWrapper(window.localStorage) })
    loaded.pause()
    return loaded
  }
  const loadOnce = () => (library ??= load())
  const persistor: Persistor = {
    restore: async () => (await loadOnce()).restore(),
    persist: async () => (await loadOnce()).persist(),
    purge: async () => removeFromStore('localStorage', KEPT_ANSWERS),
    pause: () => void library?.then((loaded) => loaded.pause()),
    resume: () => void loadOnce().then((loaded) => loaded.resume()),
  }
  if (readStore('localStorage', LocalStorageKey.persist) === 'true') {
    // A damaged copy must not keep the client from starting.
    await persistor.restore().catch(persistor.purge)
    await persistor.persist()
    persistor.resume()
  }
  return persistor
}
