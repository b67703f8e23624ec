import { type RefObject, useLayoutEffect, useRef } from 'react'

/**
 * For a button that goes once it has done its work, or the place of several: the focus stays with what is around it,
 * which may be given by a selector. By default that is the nearest element that can have it.
 */
export function usePassedFocus<Own extends HTMLElement = HTMLButtonElement>(
  around: RefObject<HTMLElement | null> | string = '[tabindex]',
) {
  const going = useRef<Own>(null)
  useLayoutEffect(() => {
    const own = going.current
    return () => {
      if (!own?.contains(document.activeElement)) return
      const next = typeof around === 'string' ? own.parentElement?.closest<HTMLElement>(around) : around.current
      queueMicrotask(() => {
        // not where that goes as well, as with a dialog, which has its own place for the focus
        if (next?.isConnected && document.activeElement === document.body) next.focus({ preventScroll: true })
      })
    }
  }, [around])
  return going
}
