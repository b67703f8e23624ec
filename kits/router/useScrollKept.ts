import { useLatest } from 'kits/react-tools/useLatest'
import { type RefObject, useLayoutEffect } from 'react'
import { useLocation } from 'react-router'

/** By the entry of the browser's history and the view, in px. */
const places = new Map<string, number>()

/**
 * Who goes back to a screen finds it scrolled as it was left, if it shows the same view again. What a link opens starts at
 * its top.
 */
export function useScrollKept(panel: RefObject<HTMLElement | null>, view = '') {
  const place = useLatest(`${useLocation().key} ${view}`)
  useLayoutEffect(() => {
    const element = panel.current!
    const kept = places.get(place.current) ?? 0
    let start = 0
    const restore = () => {
      element.scrollTop = kept
      start = element.scrollTop
    }
    restore()
    const frame = requestAnimationFrame(restore) // rows that an effect asks for make the panel longer only then
    return () => {
      cancelAnimationFrame(frame)
      if (element.scrollTop !== start) places.set(place.current, element.scrollTop)
    }
  }, [panel, place])
}
