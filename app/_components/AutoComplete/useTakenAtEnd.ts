import { useLatest } from 'kits/react-tools/useLatest'
import { keepUnsavedWork } from 'kits/session-native/unsavedWork'
import { useEffect } from 'react'
import { flushSync } from 'react-dom'

/** The browser's Back, a phone or the end of a session takes the field or the page away without leaving the field first. */
export function useTakenAtEnd(isWanted: boolean, takeTyped: () => void) {
  const latest = useLatest(takeTyped)
  useEffect(() => {
    if (!isWanted) return
    const take = () => latest.current()
    const takeOfHidden = () => document.hidden && flushSync(take)
    // each comes before whoever saves, packs, copies or asks
    const endUnsavedWork = keepUnsavedWork({ settle: async () => flushSync(take) })
    window.addEventListener('beforeunload', take, true)
    window.addEventListener('visibilitychange', takeOfHidden, true)
    return () => {
      endUnsavedWork()
      window.removeEventListener('beforeunload', take, true)
      window.removeEventListener('visibilitychange', takeOfHidden, true)
      take()
    }
  }, [isWanted, latest])
}
