import { styled } from 'kits/settings-theme/themeIndex'
import { useLayoutEffect, useRef } from 'react'

const Layer = styled('dialog')({
  boxSizing: 'border-box',
  width: '100vw',
  maxWidth: 'none',
  height: '100vh',
  maxHeight: 'none',
  margin: 0,
  padding: 0,
  border: 0,
  outline: 0,
  background: 'none',
  backdropFilter: 'blur(0.5rem)',
  WebkitBackdropFilter: 'blur(0.5rem)', // the phone shell's web view may know only this name
  '&::backdrop': { background: 'none' },
})

/** Blurs all of the page. As the browser's own modal it also keeps pointer, keyboard and screen reader from it. */
export function StyledBlurOverlay() {
  const layer = useRef<HTMLDialogElement>(null)
  useLayoutEffect(() => {
    const dialog = layer.current!
    dialog.setAttribute('closedby', 'none') // a second Escape would close it in spite of `onCancel`
    dialog.showModal()
    dialog.blur() // a dialog that comes next hides the page around itself, and nothing focused may be hidden
    return () => dialog.close() // gives the focus back
  }, [])
  return <Layer ref={layer} aria-label="Please authorize for access." onCancel={(event) => event.preventDefault()} />
}
