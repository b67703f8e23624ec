import { type FocusEvent, useEffect, useRef } from 'react'

/** For a part that comes and goes: it takes the focus, and gives it back to where it came from. */
export function useLentFocus<Part extends HTMLElement>() {
  const ref = useRef<Part>(null)
  const lender = useRef<HTMLElement>(null)

  useEffect(() => {
    if (!ref.current!.contains(document.activeElement)) ref.current!.focus()
    return () => {
      // It is there only when the element that had it is gone.
      if (document.activeElement === document.body) lender.current?.focus()
    }
  }, [])

  const onFocus = ({ currentTarget, relatedTarget }: FocusEvent) => {
    if (!currentTarget.contains(relatedTarget)) lender.current ??= relatedTarget as HTMLElement
  }
  return { ref, tabIndex: -1, onFocus }
}
