import { useLatest } from 'kits/react-tools/useLatest'
import { useHistory } from 'kits/router/AppRouter'
import { useEffect, useRef } from 'react'

interface LocationChangeActions {
  forwardAction?: () => void
  backAction?: () => void
}

/** Tells the browser's back button from its forward button. */
export function useLocationChangeActions(actions: LocationChangeActions) {
  const history = useHistory()
  const latest = useLatest(actions)
  /** Where the member went back from, the present location first. */
  const keys = useRef<string[]>([])

  useEffect(
    () =>
      history.listen(({ location: { key }, action }) => {
        if (action === 'PUSH') keys.current = [key]
        if (action !== 'POP') return
        if (key === keys.current[1]) {
          keys.current.shift()
          latest.current.forwardAction?.()
        } else {
          keys.current.unshift(key)
          latest.current.backAction?.()
        }
      }),
    [history, latest],
  )
}
