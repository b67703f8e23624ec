import { useEffect, useRef, useState } from 'react'

const WRITTEN = 'input:not([type=checkbox], [type=radio]), textarea, [contenteditable]:not([contenteditable=false])'

/**
 * For the frame of a modal that nobody has asked for. Whoever writes in a field when it opens goes on there: the modal gets
 * the focus once they leave the field.
 */
export function useLeftField(isUnasked: boolean) {
  const frame = useRef<HTMLDivElement>(null)
  const [isWriting] = useState(() => isUnasked && !!document.activeElement?.matches(WRITTEN))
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
  return { frame, isWriting }
}
