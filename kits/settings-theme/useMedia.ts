import { useCallback, useSyncExternalStore } from 'react'

// Standalone renderers have no window, some no media queries.
const media = (query: string) => (typeof window === 'undefined' ? undefined : window.matchMedia?.(query))

/** The value beside the first media query that matches; follows the window live. */
export function useMedia<Value>(queries: string[], values: Value[], fallback: Value): Value {
  const list = queries.join('\n') // callers write their lists anew each time
  const subscribe = useCallback(
    (onChange: () => void) => {
      const watched = list.split('\n').map(media)
      for (const each of watched) each?.addEventListener('change', onChange)
      return () => {
        for (const each of watched) each?.removeEventListener('change', onChange)
      }
    },
    [list],
  )
  const position = useSyncExternalStore(
    subscribe,
    () => queries.findIndex((query) => media(query)?.matches),
    () => -1,
  )
  const value = values[position]
  return value === undefined ? fallback : value
}
