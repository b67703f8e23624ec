import { type RefObject, useLayoutEffect, useRef } from 'react'

/** For a button that goes once it has done its work: the focus stays with what is around it. */
export function usePassedFocus(around: RefObject<HTMLElement | null>) {
  const button = useRef<HTMLButtonElement>(null)
  useLayoutEffect(() => {
    const own = button.current
    return () => {
      if (own === document.activeElement) around.current?.focus({ preventScroll: true })
    }
  }, [around])
  return button
}
