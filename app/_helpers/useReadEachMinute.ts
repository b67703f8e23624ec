import { oneAtATime } from 'kits/react-tools/oneAtATime'
import { useEffect, useEffectEvent, useState } from 'react'
import { useInterval } from './useInterval'

/**
 * For what changes without news: reads it once a minute, and when a page that nobody saw is seen again. `read` tells members
 * nothing of a failure, and isn't called again while it hangs.
 */
export function useReadEachMinute(read: () => unknown, isActive: boolean) {
  const [alone] = useState(oneAtATime)
  const readIfSeen = () => {
    if (!document.hidden) alone(async () => read()).catch(() => {})
  }
  useInterval(readIfSeen, isActive ? 60_000 : null)
  const onReturn = useEffectEvent(readIfSeen)
  useEffect(() => {
    if (!isActive) return
    const handleVisibility = () => onReturn()
    document.addEventListener('visibilitychange', handleVisibility)
    return () => document.removeEventListener('visibilitychange', handleVisibility)
  }, [isActive])
}
