import { throttle } from 'es-toolkit/function'
import { useLatest } from 'kits/react-tools/useLatest'
import { useState } from 'react'

interface ThrottleOptions {
  leading?: boolean
  trailing?: boolean
}

/** Runs the newest callback at most once in `wait` ms. `wait` and the options count as first given. */
export function useThrottle<Arguments extends unknown[]>(
  callback: (...values: Arguments) => void,
  wait: number,
  { leading = true, trailing = false }: ThrottleOptions = {},
) {
  const latest = useLatest(callback)
  const [throttled] = useState(() =>
    throttle((...values: Arguments) => latest.current(...values), wait, {
      edges: [...(leading ? (['leading'] as const) : []), ...(trailing ? (['trailing'] as const) : [])],
    }),
  )
  return throttled
}
