import { useCallback, useEffect, useRef, useState } from 'react'

const WRITTEN = 'input:not([type=checkbox], [type=radio]), textarea, [contenteditable]:not([contenteditable=false])'

/** In px, between the frame and the field. */
const GAP = 8

/** Moves a frame away from the field that it would cover: below it, or else above, where there is room. */
function keepClearOf(field: Element, frame: HTMLElement) {
  const { top, bottom } = field.getBoundingClientRect()
  const { offsetTop: start, offsetHeight: height } = frame
  if (bottom <= start || top >= start + height) return
  const end = window.visualViewport?.height ?? window.innerHeight // a phone's keyboard covers the rest
  const place = [bottom + GAP, top - GAP - height].find((place) => place >= 0 && place + height <= end)
  if (place !== undefined) frame.style.top = `${place}px`
}

/**
 * For the frame of a modal that nobody has asked for. Whoever writes in a field when it opens goes on there: the modal gets
 * the focus once they leave the field.
 */
export function useLeftField(isUnasked: boolean) {
  const frame = useRef<HTMLDivElement>(null)
  const [isWriting] = useState(() => isUnasked && !!document.activeElement?.matches(WRITTEN))
  const frameRef = useCallback(
    (element: HTMLDivElement | null) => {
      frame.current = element
      if (element && isWriting) keepClearOf(document.activeElement!, element)
    },
    [isWriting],
  )
  useEffect(() => {
    if (!isWriting) return
    // The modal has just hidden all else from screen readers. They go on with the field, and read the toasts.
    document.querySelector('.toast-container')?.removeAttribute('aria-hidden')
    for (let at = document.activeElement; at; at = at.parentElement) at.removeAttribute('aria-hidden')
    const takeFocus = ({ target }: FocusEvent) => {
      const place = frame.current!.compareDocumentPosition(target as Element)
      // what stands behind it in the page is another modal, above this one
      if (place & Node.DOCUMENT_POSITION_PRECEDING && !(target as Element).matches(WRITTEN)) frame.current!.focus()
    }
    document.addEventListener('focusin', takeFocus)
    return () => document.removeEventListener('focusin', takeFocus)
  }, [isWriting])
  return { frameRef, isWriting }
}
