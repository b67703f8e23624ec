import { rememberPlace } from 'kits/react-tools/rememberPlace'
import { useEffect, useState } from 'react'

/**
 * A closed modal gives the focus back to its opener. Where that has gone meanwhile or is disabled, as after a deletion,
 * the focus stays around it.
 */
export function useFocusNearOpener() {
  const [focusNear] = useState(() => rememberPlace(document.activeElement))
  useEffect(() => focusNear, [focusNear])
}
