import { useEffect, useState } from 'react'

/** A value that may change with each key, as it stood when its changes last paused for `ms`. */
export function useSettled<Value>(value: Value, ms: number) {
  const [settled, setSettled] = useState(value)
  useEffect(() => {
    const timer = setTimeout(() => setSettled(() => value), ms)
    return () => clearTimeout(timer)
  }, [value, ms])
  return settled
}
