import { rememberPlace } from 'kits/react-tools/rememberPlace'
import { useEffect, useState } from 'react'

/**
 * A closed modal gives the focus back to its opener. Where that has gone meanwhile or is disabled, as after a deletion,
 * the focus stays around it. One that has made way for the next modal does so once that has closed, too: the opener of
 * the next one has gone with it.
 */
export function FocusNearOpener() {
  const [focusNear] = useState(() => rememberPlace(document.activeElement))
  useEffect(() => focusNear, [focusNear])
  return null
}
