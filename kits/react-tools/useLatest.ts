import { useLayoutEffect, useRef } from 'react'

/** For timers and listeners that outlive a rendering: what it holds is always the newest value. */
export function useLatest<Value>(value: Value) {
  const latest = useRef(value)
  useLayoutEffect(() => {
    latest.current = value
  })
  return latest
}
