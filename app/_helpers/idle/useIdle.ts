import { useEffect, useMemo, useState } from 'react'
import { flushSync } from 'react-dom'
import { createActivityDetector, type IdleOptions } from './activityDetector'

/** Whether the member has stopped using the page. While not `enabled` the last answer stays. */
export function useIdle(options: IdleOptions, enabled = true) {
  const [isIdle, setIsIdle] = useState(false)
  // Compared by content: options written in place are a new record at each rendering, which must not restart the wait.
  const content = JSON.stringify(options)
  const activityDetector = useMemo(() => createActivityDetector(JSON.parse(content)), [content])

  useEffect(() => {
    if (!enabled) return
    setIsIdle(false)
    // Drawn at once, so that a movement right behind it cannot swallow the change.
    activityDetector.start((next) => flushSync(() => setIsIdle(next)))
    return activityDetector.stop
  }, [activityDetector, enabled])

  return { isIdle, activityDetector }
}
