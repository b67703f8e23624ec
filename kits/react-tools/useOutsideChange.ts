import { useLayoutEffect, useRef } from 'react'
import { useLatest } from './useLatest'

/**
 * Tells a field that keeps what is typed when its owner sets another value. An owner who stores what the field reports
 * hands it back, perhaps late: what was typed since must not get lost. So the field notes here what it reports.
 * `known` is what the new value may be made from: what the owner had, and what was reported since.
 */
export function useOutsideChange<Value extends string | number | null | undefined>(
  value: Value,
  onChange: (value: Value, known: Value[]) => void,
) {
  const latest = useLatest(onChange)
  const known = useRef<Value[]>([])
  useLayoutEffect(() => {
    const before = known.current
    const at = before.lastIndexOf(value)
    known.current = at < 0 ? [value] : before.slice(at)
    if (at < 0) latest.current(value, before)
  }, [value, latest])
  return (value: Value) => {
    known.current.push(value)
  }
}
