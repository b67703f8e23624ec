import { createStore, promisifyRequest } from 'idb-keyval'

const own = 'GraphQL-Cache'
/** The answers that the service worker keeps on the device. */
export const store = createStore(own, 'PostResponses')

async function empty(name: string) {
  const opening = indexedDB.open(name)
  // It doesn't exist, and made here it would lack its parts for good.
  opening.onupgradeneeded = () => opening.transaction?.abort()
  const database = await promisifyRequest(opening)
  const parts = [...database.objectStoreNames]
  if (parts.length) {
    const change = database.transaction(parts, 'readwrite')
    for (const part of parts) change.objectStore(part).clear()
    await promisifyRequest(change)
  }
  database.close()
}

/**
 * For the page, whenever the session becomes another member's. Other scripts have databases, too, such as that of the video
 * calls for what was said: all are emptied.
 */
export async function clearStore() {
  // Firefox lists them since its version 126.
  const databases = (await indexedDB.databases?.()) ?? [{ name: own }]
  await Promise.allSettled(databases.map(({ name }) => empty(name!)))
}
