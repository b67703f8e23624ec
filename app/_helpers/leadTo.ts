/** Takes the member to a place that needs them: the focus at once, the page so that they can follow. */
export function leadTo(
  place: HTMLElement,
  target: HTMLElement | null = place,
  scrolling: ScrollIntoViewOptions = { block: 'center' },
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
