import { useLatest } from 'kits/react-tools/useLatest'
import { useCallback, useEffect, useState } from 'react'

interface ReadOfPost {
  refetch: () => Promise<unknown>
  /** One is under way. */
  isReading: boolean
  /** Some servers refuse to show it then: nobody needs to read of that. */
  isDeleted: boolean
}

/**
 * Has the open post read again, for whoever knows of a reason. A read under way may not know of it, so another one follows
 * then. A page that nobody sees waits until it is shown: a read tells the server that the post has been seen.
 */
export function useReread({ refetch, isReading, isDeleted }: ReadOfPost) {
  const latest = useLatest({ isReading, isDeleted })
  const [isDue, setDue] = useState(false)
  const reread = useCallback(async () => {
    if (latest.current.isDeleted) return
    if (document.hidden || latest.current.isReading) setDue(true)
    else await refetch().catch(() => {})
  }, [refetch, latest])

  useEffect(() => {
    if (!isDue || isReading) return
    const readIfSeen = () => {
      if (document.hidden) return
      setDue(false)
      void reread()
    }
    readIfSeen()
    document.addEventListener('visibilitychange', readIfSeen)
    return () => document.removeEventListener('visibilitychange', readIfSeen)
  }, [isDue, isReading, reread])
  return reread
}
