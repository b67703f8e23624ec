import type { Theme } from '@mui/material/styles'

/** For the buttons that end a form, a dialog or a comment: they stay in view, however long that is. Around them is 1rem of room. */
export const buttonsInView = ({ color }: Theme) =>
  ({
    position: 'sticky',
    bottom: 'calc(-1 * var(--dialog-padding, 0px))', // the form would show in the dialog's padding below them
    zIndex: 4, // text editors lay buttons of their own over their text
    margin: '0 -1rem -1rem',
    padding: '0 1rem 1rem',
    borderRadius: '0 0 6px 6px',
    background: color.white,
    boxShadow: `0 -0.25rem 0.25rem ${color.white}`,
  }) as const

/** Whatever gets the focus above these buttons comes out from behind them, however much stands there. */
export function keepClear(buttons: HTMLDivElement) {
  let page = buttons.parentElement
  while (page && !['auto', 'scroll'].includes(getComputedStyle(page).overflowY)) page = page.parentElement
  const watch = new ResizeObserver(() => {
    if (page) page.style.scrollPaddingBottom = `${buttons.offsetHeight + 16}px` // it stays: others may need it
  })
  watch.observe(buttons)
  return () => watch.disconnect()
}
