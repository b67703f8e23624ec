import { useEffect, useEffectEvent, useMemo, useState } from 'react'
import { flushSync } from 'react-dom'
import { createActivityDetector, type IdleOptions } from './activityDetector'

/** Whether the member has stopped using the client. While not `enabled` the last answer stays. */
export function useIdle(options: IdleOptions, enabled = true, onSeenElsewhere = () => {}) {
  const [isIdle, setIsIdle] = useState(false)
  // Compared by content: options written in place are a new record at each rendering, which must not restart the wait.
  const content = JSON.stringify(options)
  const activityDetector = useMemo(() => createActivityDetector(JSON.parse(content)), [content])

  const hearOfOtherTabs = useEffectEvent(onSeenElsewhere)
  useEffect(() => {
    if (!enabled) return
    setIsIdle(false)
    // Drawn at once, so that a movement right behind it cannot swallow the change.
    activityDetector.start(
      (next) => flushSync(() => setIsIdle(next)),
      () => hearOfOtherTabs(),
    )
    return activityDetector.stop
  }, [activityDetector, enabled])

  return { isIdle, activityDetector }
}
