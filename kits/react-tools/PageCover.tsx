import { type ComponentProps, useLayoutEffect, useRef } from 'react'
import { createPortal } from 'react-dom'

/**
 * Covers the page until it is taken away: as the browser's own modal it also keeps pointer, keyboard and screen reader
 * from what lies below.
 */
export function PageCover(props: ComponentProps<'dialog'>) {
  const ref = useRef<HTMLDialogElement>(null)
  useLayoutEffect(() => {
    const dialog = ref.current!
    dialog.setAttribute('closedby', 'none') // a second Escape would close it in spite of `onCancel`
    dialog.showModal()
    dialog.blur() // a modal that comes next hides the page around itself, and nothing focused may be hidden
    return () => dialog.close() // gives the focus back
  }, [])
  // Beside the page: a modal that is open already hides all of that from screen readers.
  return createPortal(<dialog {...props} ref={ref} onCancel={(event) => event.preventDefault()} />, document.body)
}
