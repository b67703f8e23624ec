import { withTimeout } from 'es-toolkit/promise'
import { clearCacheStorage } from '~/_helpers/clearCacheStorage'
import { clearStore } from '~/sw/store'
import type { Persistor } from './persistor'

/** Another tab may hold a database up, in ms. */
const PATIENCE = 2000

/** Empties what the browser keeps of the server's answers, whenever the session ends or becomes another member's. */
export async function clearStoredAnswers(persistor?: Persistor) {
  try {
    clearCacheStorage()
    await persistor?.purge()
    await withTimeout(clearStore, PATIENCE)
  } catch {} // a page that may store nothing has nothing to empty
}
