/** Starts to delete every cache that the browser keeps for the page; nobody waits for it. */
export const clearCacheStorage = () => {
  if (!('caches' in window)) return
  caches
    .keys()
    .then((names) => Promise.all(names.map((name) => caches.delete(name))))
    .catch(() => {})
}
