import type { Theme } from '@mui/material/styles'

/** What the page keeps clear for the buttons at its end. */
const room = 'var(--room-for-buttons, 0px)'

/**
 * For the buttons that end a form, a dialog or a comment: they stay in view, however long that is, and so does the reason of
 * a failure among them. Around them is 1rem of room. Their `ref` is `keepClear`.
 */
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
    // they stand where the page is kept clear: it would scroll on whenever one of them gets the focus
    '&, & *': { scrollMargin: `${room} 0 calc(-1 * ${room})` },
    // a long reason scrolls: beside a phone's keyboard it would cover the form
    '& > [role=alert]': { alignItems: 'safe center', width: '100%', maxHeight: 'max(3rem, 50dvh - 7rem)' },
  }) as const

/** Whatever gets the focus above these buttons comes out from behind them, however much stands there. */
export function keepClear(buttons: HTMLDivElement) {
  let page = buttons.parentElement
  while (page && !['auto', 'scroll'].includes(getComputedStyle(page).overflowY)) page = page.parentElement
  const watch = new ResizeObserver(() => {
    if (!page) return
    page.style.setProperty('--room-for-buttons', `${buttons.offsetHeight + 16}px`) // it stays: others may need it
    page.style.scrollPaddingBottom = room
    // a field that takes the focus as it comes has it already
    const { activeElement } = document
    if (!activeElement || !page.contains(activeElement) || buttons.contains(activeElement)) return
    const [field, bar] = [activeElement, buttons].map((element) => element.getBoundingClientRect()) as [
      DOMRect,
      DOMRect,
    ]
    // one that was scrolled away stays there
    if (field.bottom > bar.top && field.top < bar.bottom) activeElement.scrollIntoView({ block: 'nearest' })
  })
  watch.observe(buttons)
  return () => watch.disconnect()
}
