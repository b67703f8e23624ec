import { type RefObject, useEffect, useRef } from 'react'
import { useLocation } from 'react-router'
import { focusStart, namesDetails } from './focusOpened'

/**
 * What is pressed in the details may make way for what it opens there, and the focus would be gone with it. The element
 * that gets the returned ref then takes it, so that the keyboard goes on in the details. So it does when the path has led
 * the keyboard to this screen before its code was there.
 */
export function useFocusInDetails(details: RefObject<HTMLElement | null>) {
  const { pathname } = useLocation()
  const start = useRef<HTMLDivElement>(null)
  const hadFocus = useRef(false)
  useEffect(() => {
    const note = ({ target }: FocusEvent) => {
      hadFocus.current = !!details.current?.contains(target as Node) // the panes may be on their way out
    }
    document.addEventListener('focusin', note)
    return () => document.removeEventListener('focusin', note)
  }, [details])
  useEffect(() => {
    const { activeElement } = document
    const isGone = hadFocus.current && activeElement === document.body
    const isAwaited = activeElement?.matches('main') && namesDetails(pathname)
    if (isGone || isAwaited) focusStart(start.current!)
  }, [pathname])
  return start
}
