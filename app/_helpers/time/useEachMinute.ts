import { useReducer } from 'react'
import { useInterval } from '~/_helpers/useInterval'

/** What `read` says of this moment. Once that changes, the element is drawn anew within a minute: pages stay open for days. */
export function useEachMinute<Value extends string | boolean>(read: () => Value) {
  const shown = read()
  const [, drawAnew] = useReducer((count: number) => count + 1, 0)
  useInterval(() => {
    if (read() !== shown) drawAnew()
  }, 60_000)
  return shown
}
