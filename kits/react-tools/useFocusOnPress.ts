import { useEffect } from 'react'

/**
 * Safari gives a pressed button or link no focus. Here it gets it as in other browsers, so that a dialog or menu knows whom
 * to give it back to. Where the press has left the focus in a field, it stays there.
 */
export function useFocusOnPress() {
  useEffect(() => {
    const giveFocus = ({ detail, target }: MouseEvent) => {
      const pressed = detail && target instanceof Element && target.closest<HTMLElement>('button, a[href]')
      if (!pressed || pressed.isContentEditable) return
      const { activeElement } = document
      if (activeElement !== pressed && activeElement?.contains(pressed))
        pressed.focus({ preventScroll: true, focusVisible: false })
    }
    document.addEventListener('click', giveFocus, true) // before the click opens anything
    return () => document.removeEventListener('click', giveFocus, true)
  }, [])
}
