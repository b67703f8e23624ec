import { useEffect, useState } from 'react'

function elementsAround(element: Element | null) {
  const around: HTMLElement[] = []
  // nothing may have had the focus: then that is the body itself
  for (let at = element?.parentElement; at && !at.contains(document.body); at = at.parentElement) around.push(at)
  return around
}

/**
 * A closed modal gives the focus back to its opener. Where that has gone meanwhile or is disabled, as after a deletion,
 * the focus stays around it: else the next Tab would start at the top of the page.
 */
export function useFocusNearOpener() {
  const [places] = useState(() => elementsAround(document.activeElement))
  useEffect(
    () => () => {
      const takeFocus = () => {
        const place = places.find((each) => each.isConnected && !each.closest('[inert]'))
        if (!place || document.activeElement !== document.body) return
        if (!place.hasAttribute('tabindex')) place.tabIndex = -1
        place.focus({ preventScroll: true, focusVisible: false })
      }
      setTimeout(takeFocus)
    },
    [places],
  )
}
