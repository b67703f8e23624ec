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
  place.scrollIntoView({ behavior: isCalm || isFar ? 'instant' : 'smooth', ...scrolling })
}

/** Nobody is led away from that, to a place that a slow answer brings. */
export const isBusyElsewhere = () =>
  !!document.activeElement?.matches('input, textarea, [contenteditable=true], [role=dialog] *')
