import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect } from 'react'

const Layer = styled('div')({ position: 'fixed', inset: 0, zIndex: 1399, background: 'rgb(0 0 0 / 50%)' })

const isShortcut = (event: Event) => event instanceof KeyboardEvent && (event.ctrlKey || event.metaKey || event.altKey)
/** What is typed now would come too late for what is being saved. The browser's own shortcuts still work. */
const swallow = (event: Event) => {
  if (isShortcut(event)) return
  event.preventDefault()
  event.stopImmediatePropagation()
}
const changes = ['keydown', 'beforeinput', 'paste', 'cut']

/** Keeps pointer and keyboard from the page below. The focus stays where it is. */
export function Backdrop() {
  useEffect(() => {
    for (const change of changes) window.addEventListener(change, swallow, { capture: true })
    return () => {
      for (const change of changes) window.removeEventListener(change, swallow, { capture: true })
    }
  }, [])
  return <Layer />
}
