import { useCallback, useEffect, useState } from 'react'

const DURATION = 2000

/**
 * A flag that stands for 2 s after the last event. A list that loads anew when it rises and when it falls does so twice
 * for a burst, and holds what the last event was about.
 */
export function useEventFlag() {
  const [events, setEvents] = useState(0)
  useEffect(() => {
    if (!events) return
    const timer = setTimeout(() => setEvents(0), DURATION)
    return () => clearTimeout(timer)
  }, [events])
  const raise = useCallback(() => setEvents((count) => count + 1), [])
  return [events > 0, raise] as const
}
