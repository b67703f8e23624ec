import { useCallback, useRef } from 'react'

/** Admits each kind of event about one thing once in `delay` ms. */
export function useThrottleNotifications(delay = 500) {
  const requestCache = useRef(new Set<string>())
  const throttleNotifications = useCallback(
    ({ action, id }: { action: string; id: number }) => {
      const key = `${action}:${id}`
      if (requestCache.current.has(key)) return false
      requestCache.current.add(key)
      setTimeout(() => requestCache.current.delete(key), delay)
      return true
    },
    [delay],
  )
  return { throttleNotifications }
}
