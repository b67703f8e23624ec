import { type RefObject, useEffect, useRef } from 'react'
import { useLocation } from 'react-router'

/**
 * What is pressed in the details may make way for what it opens there, and the focus would be gone with it. The element
 * that gets the returned ref then takes it, so that the keyboard goes on in the details.
 */
export function useFocusInDetails(details: RefObject<HTMLElement | null>) {
  const { pathname } = useLocation()
  const start = useRef<HTMLSpanElement>(null)
  const hadFocus = useRef(false)
  useEffect(() => {
    const note = ({ target }: FocusEvent) => {
      hadFocus.current = !!details.current?.contains(target as Node) // the panes may be on their way out
    }
    document.addEventListener('focusin', note)
    return () => document.removeEventListener('focusin', note)
  }, [details])
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new path shows other details
  useEffect(() => {
    if (hadFocus.current && document.activeElement === document.body) start.current!.focus({ preventScroll: true })
  }, [pathname])
  return start
}
