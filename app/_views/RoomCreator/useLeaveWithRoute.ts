import { useLatest } from 'kits/react-tools/useLatest'
import { useHistory } from 'kits/router/AppRouter'
import { useEffect, useRef } from 'react'
import type { Location } from 'react-router'

/**
 * The browser's buttons and links lead out of the dialog around as well. The result is to be told where the member wants
 * to go: a screen below that moves on unasked doesn't close the dialog.
 */
export function useLeaveWithRoute(onLeave: () => void) {
  const history = useHistory()
  const latest = useLatest(onLeave)
  const wanted = useRef<string>(undefined)
  useEffect(
    () =>
      history.listen(({ location }) => {
        if (location.pathname === wanted.current) latest.current()
      }),
    [history, latest],
  )
  return (next?: Location) => {
    wanted.current = next?.pathname
  }
}
