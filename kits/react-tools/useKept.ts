import { useState } from 'react'
import { isShallowEqual } from './isShallowEqual'

/** A list or record that is put together anew each time, as it was before while it holds the same. */
export function useKept<Value>(value: Value) {
  const [kept, setKept] = useState(value)
  if (isShallowEqual(kept, value)) return kept
  setKept(value)
  return value
}
