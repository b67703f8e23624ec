import { useEffect } from 'react'

/** Fetches the code of a `lazyPart` while the page has nothing else to do, so that it is there when it is needed. */
export function useFetchWhenIdle({ fetchCode }: { fetchCode?: () => Promise<void> }) {
  useEffect(() => {
    if (!fetchCode) return
    const fetchNow = () => fetchCode().catch(() => {}) // tried again when the part is drawn
    // Safari doesn't tell when it is idle.
    if (!window.requestIdleCallback) {
      const timer = setTimeout(fetchNow, 200)
      return () => clearTimeout(timer)
    }
    const request = requestIdleCallback(fetchNow)
    return () => cancelIdleCallback(request)
  }, [fetchCode])
}
