import { useLatest } from 'kits/react-tools/useLatest'
import { type RefObject, useLayoutEffect } from 'react'
import { useLocation } from 'react-router'

/** By the entry of the browser's history, in px. */
const places = new Map<string, number>()

/** Who goes back to a screen finds it scrolled as it was left. What a link opens starts at its top. */
export function useScrollKept(panel: RefObject<HTMLElement | null>) {
  const entry = useLatest(useLocation().key)
  useLayoutEffect(() => {
    const element = panel.current!
    element.scrollTop = places.get(entry.current) ?? 0
    return () => void places.set(entry.current, element.scrollTop)
  }, [panel, entry])
}
