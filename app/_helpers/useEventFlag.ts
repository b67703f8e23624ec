import { useCallback, useEffect, useState } from 'react'

const DURATION = 2000

/**
 * A flag that stands for 2 s after the last event. `reloads` tells when to load anew what the events are about: it grows
 * when the flag rises, and again when it falls if more events came meanwhile. So a burst costs two answers, and the
 * second one holds what the last event was about.
 */
export function useEventFlag() {
  const [{ events, reloads }, setState] = useState({ events: 0, reloads: 0 })
  useEffect(() => {
    if (!events) return
    const fall = () => setState((held) => ({ events: 0, reloads: held.reloads + (held.events > 1 ? 1 : 0) }))
    const timer = setTimeout(fall, DURATION)
    return () => clearTimeout(timer)
  }, [events])
  const raise = useCallback(
    () => setState((held) => ({ events: held.events + 1, reloads: held.reloads + (held.events ? 0 : 1) })),
    [],
  )
  return { isRaised: events > 0, reloads, raise }
}
