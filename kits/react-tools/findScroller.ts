/** The part of the page that scrolls with an element in it. */
export function findScroller(element: Element) {
  let at = element.parentElement
  while (at && !['auto', 'scroll'].includes(getComputedStyle(at).overflowY)) at = at.parentElement
  return at
}
