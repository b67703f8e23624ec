import type { GridApi } from '@mui/x-data-grid'
import { type RefObject, useCallback, useRef } from 'react'

/**
 * For the element of the platform's grid. Once that is mounted, the grid listens to the whole page and never stops: each
 * listener would hold the table in memory. These end when the element has gone, and not when React only takes its ref
 * away for a moment, as strict mode does.
 */
export function useFreedListeners(apiRef: RefObject<GridApi | null>) {
  const api = useRef<GridApi>(null)
  const end = useRef(new AbortController())
  return useCallback(
    (grid: HTMLElement) => {
      api.current ??= apiRef.current
      if (end.current.signal.aborted) end.current = new AbortController()
      const { signal } = end.current
      const page = grid.ownerDocument.documentElement
      const add = page.addEventListener
      page.addEventListener = (type: string, listener: EventListener, options?: AddEventListenerOptions) =>
        add.call(page, type, listener, { ...options, signal })
      try {
        api.current!.publishEvent('rootMount', grid) // the grid does so next, and finds its listeners in place
      } finally {
        page.addEventListener = add
      }
      return () => queueMicrotask(() => grid.isConnected || end.current.abort())
    },
    [apiRef],
  )
}
