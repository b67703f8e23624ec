async function deleteCaches() {
  const names = await caches.keys()
  await Promise.all(names.map((name) => caches.delete(name)))
}

/** Starts to delete every cache that the browser keeps for the page. One that has none, or lets nobody look, is fine. */
export const clearCacheStorage = () => void deleteCaches().catch(() => {})
