import { debounce } from 'es-toolkit/function'
import { useHeldBack } from 'kits/react-tools/HeldBack'
import { useLatest } from 'kits/react-tools/useLatest'
import { useEffect, useState } from 'react'

/**
 * Runs the callback once calls have paused for `ms`, with the arguments of the last call.
 * Text fields save through this: what is still waiting when their element goes is run at once, or it would be lost.
 */
export function useDebounce<Arguments extends unknown[]>(callback: (...values: Arguments) => void, ms: number) {
  const latest = useLatest(callback)
  const [debounced] = useState(() => debounce((...values: Arguments) => latest.current(...values), ms))
  useHeldBack(debounced.flush)
  useEffect(() => () => debounced.flush(), [debounced])
  return debounced
}
