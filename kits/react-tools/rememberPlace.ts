/** What is chosen in a menu goes with it at once: its place is that of the button that has opened the menu. */
const findOnPage = (element: Element | null) =>
  element?.closest('[role=menu]') ? document.querySelector('[aria-haspopup=menu][aria-expanded=true]') : element

/** From the nearest on; where one has gone, as a row that was deleted, the next row is nearer than the whole list. */
function elementsAround(element: Element | null) {
  // a card that stays, and tells what has become of its content
  const around = [element?.closest('[data-keeps-focus]')]
  // nothing may have had the focus: then that is the body itself
  for (let at = element?.parentElement; at && !at.contains(document.body); at = at.parentElement)
    around.push(at, at.nextElementSibling, at.previousElementSibling)
  return around.filter((each) => each instanceof HTMLElement)
}

/** Buttons that lead past a part of the page: they show only while they have the focus. */
const isClipped = (element: Element) => getComputedStyle(element).clipPath === 'inset(50%)'

/**
 * For an element that may go with the focus: else the next Tab would start at the top of the page. What this returns gives
 * the focus to the nearest that is left, unless something has it.
 */
export function rememberPlace(element: Element | null) {
  const places = elementsAround(findOnPage(element))
  const takeFocus = () => {
    for (const place of places) {
      if (document.activeElement !== document.body) return
      if (!place.isConnected || place.closest('[inert]') || isClipped(place)) continue
      if (!place.hasAttribute('tabindex')) place.tabIndex = -1
      place.focus({ preventScroll: true }) // without effect where it doesn't show
    }
  }
  return () => void setTimeout(takeFocus)
}
