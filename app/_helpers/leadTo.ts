import { findScroller } from 'kits/react-tools/findScroller'

const toPixels = (length: string) => Number.parseFloat(length) || 0

/** Whether a place can be seen as a whole, with what it and the page around keep clear. */
function fits(place: HTMLElement) {
  const page = findScroller(place)
  const { scrollMarginTop, scrollMarginBottom } = getComputedStyle(place)
  const height = place.offsetHeight + toPixels(scrollMarginTop) + toPixels(scrollMarginBottom)
  if (!page) return height <= window.innerHeight
  return height <= page.clientHeight - toPixels(getComputedStyle(page).scrollPaddingBottom)
}

/** No way takes longer, in ms. */
const GLIDE = 2000
let gliding: AbortController | undefined

/** A gliding page doesn't follow what comes above the place meanwhile, and may end far from it. */
function reachPlace(place: HTMLElement, scrolling: ScrollIntoViewOptions) {
  const own = new AbortController()
  gliding = own
  const end = () => own.abort()
  setTimeout(end, GLIDE)
  const options = { capture: true, passive: true, signal: own.signal }
  for (const sign of ['wheel', 'pointerdown', 'keydown']) window.addEventListener(sign, end, options) // they may scroll
  const arrive = () => {
    const { top, bottom } = place.getBoundingClientRect()
    const page = findScroller(place)?.getBoundingClientRect() ?? { top: 0, bottom: window.innerHeight }
    if (bottom < page.top || top > page.bottom) place.scrollIntoView({ ...scrolling, behavior: 'instant' })
  }
  window.addEventListener('scrollend', arrive, options)
}

/** Takes the member to a place that needs them: the focus at once, the page so that they can follow. */
export function leadTo(
  place: HTMLElement,
  target: HTMLElement | null = place,
  scrolling: ScrollIntoViewOptions = { block: fits(place) ? 'center' : 'start' },
) {
  const isCalm = window.matchMedia?.('(prefers-reduced-motion: reduce)').matches
  // On a long way, pictures that are still to come would move the place meanwhile.
  const isFar = Math.abs(place.getBoundingClientRect().top) > 3 * window.innerHeight
  target?.focus({ preventScroll: true })
  gliding?.abort() // also where this way is no gliding one: the last place would take the page back
  const behavior = isCalm || isFar ? 'instant' : 'smooth'
  place.scrollIntoView({ behavior, ...scrolling })
  if (behavior === 'smooth') reachPlace(place, scrolling)
}

/** Nobody is led away from that, to a place that a slow answer brings. */
export const isBusyElsewhere = () =>
  !!document.activeElement?.matches('input, textarea, [contenteditable=true], [role=dialog] *')
