import { type SyntheticEvent, useLayoutEffect, useRef } from 'react'

/**
 * For a `<dialog>` that covers the page until it is taken away: as the browser's own modal it also keeps pointer,
 * keyboard and screen reader from what lies below.
 */
export function usePageCover() {
  const ref = useRef<HTMLDialogElement>(null)
  useLayoutEffect(() => {
    const dialog = ref.current!
    dialog.setAttribute('closedby', 'none') // a second Escape would close it in spite of `onCancel`
    dialog.showModal()
    return () => dialog.close() // gives the focus back
  }, [])
  return { ref, onCancel: (event: SyntheticEvent) => event.preventDefault() }
}
