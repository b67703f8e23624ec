import { useLatest } from 'kits/react-tools/useLatest'
import { useEffect } from 'react'

/** Runs the newest callback every `delay` ms; null pauses it. */
export function useInterval(callback: () => void, delay: number | null) {
  const latest = useLatest(callback)
  useEffect(() => {
    if (delay === null) return
    const timer = setInterval(() => latest.current(), delay)
    return () => clearInterval(timer)
  }, [delay, latest])
}
