import { useEffect } from 'react'
import { fetchAhead } from './fetchAhead'

/** Fetches the code of a `lazyPart` while the page has nothing else to do, so that it is there when it is needed. */
export function useFetchWhenIdle({ fetchCode }: { fetchCode?: () => Promise<void> }) {
  useEffect(() => {
    if (!fetchCode) return
    return fetchAhead(() => fetchCode().catch(() => {})) // tried again when the part is drawn
  }, [fetchCode])
}
