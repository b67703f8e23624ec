import type { Theme } from '@mui/material/styles'
import { noop } from 'es-toolkit'
import { afterPress } from 'kits/react-tools/afterPress'
import { findScroller } from 'kits/react-tools/findScroller'
import { LOW_WINDOW } from './lowWindow'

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
    [`@media ${LOW_WINDOW}`]: { position: 'static' },
  }) as const

const DESCRIPTIONS = ['aria-describedby', 'aria-errormessage']

/** Why a field isn't accepted, and whatever else members see described there: at the field itself, or at a group around it. */
function findReasons(field: Element) {
  const reasons: HTMLElement[] = []
  for (let at: Element | null = field; at; at = at.parentElement)
    for (const id of DESCRIPTIONS.flatMap((name) => at!.getAttribute(name)?.split(' ') ?? [])) {
      const reason = document.getElementById(id)
      if (reason && reason.offsetHeight > 1) reasons.push(reason) // others are only heard
    }
  return reasons
}

/** Whatever gets the focus above these buttons comes out from behind them, with its reason, however much stands there. */
export function keepClear(buttons: HTMLDivElement) {
  const page = findScroller(buttons)
  if (!page) return noop

  const bringOut = (find: (field: Element) => Element[]) => {
    const field = document.activeElement
    if (!field || !page.contains(field) || buttons.contains(field)) return
    const bar = buttons.getBoundingClientRect()
    const highest = page.getBoundingClientRect().top
    for (const element of find(field)) {
      const { top, bottom } = element.getBoundingClientRect()
      const hasRoom = element === field || bottom - field.getBoundingClientRect().top < bar.top - highest
      // one that was scrolled away stays there
      if (hasRoom && bottom > bar.top && top < bar.bottom) element.scrollIntoView({ block: 'nearest' })
    }
  }
  const makeRoom = () => {
    const isInView = getComputedStyle(buttons).position === 'sticky'
    const covered = isInView ? buttons.offsetHeight : 0
    page.style.setProperty('--room-for-buttons', `${covered + 16}px`) // it stays: others may need it
    page.style.scrollPaddingBottom = room
    // a field that takes the focus as it comes has it already
    if (isInView) bringOut((field) => [...findReasons(field), field])
  }
  const bringOutReasons = () => bringOut(findReasons)
  const bringOutLater = () => afterPress(bringOutReasons)

  const size = new ResizeObserver(makeRoom)
  for (const element of [buttons, page]) size.observe(element)
  // a reason may come only once its field has the focus
  const reasons = new MutationObserver(bringOutReasons)
  reasons.observe(page, { subtree: true, attributeFilter: DESCRIPTIONS })
  page.addEventListener('focusin', bringOutLater)
  return () => {
    size.disconnect()
    reasons.disconnect()
    page.removeEventListener('focusin', bringOutLater)
  }
}
