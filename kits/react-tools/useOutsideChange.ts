import { useLayoutEffect, useRef } from 'react'
import { useLatest } from './useLatest'

/**
 * Tells a field that keeps what is typed when its owner sets another value. An owner who stores what the field reports
 * hands it back, perhaps late: what was typed since must not get lost. So the field notes here what it reports.
 */
export function useOutsideChange<Value extends string | number | null | undefined>(
  value: Value,
  onChange: (value: Value) => void,
) {
  const latest = useLatest(onChange)
  const reported = useRef<Value[]>([])
  useLayoutEffect(() => {
    const at = reported.current.lastIndexOf(value)
    reported.current = at < 0 ? [] : reported.current.slice(at + 1)
    if (at < 0) latest.current(value)
  }, [value, latest])
  return (value: Value) => {
    reported.current.push(value)
  }
}
