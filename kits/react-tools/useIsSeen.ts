import { useEffect, useState } from 'react'

/** Whether the first drawing can be seen: what is drawn only then holds it up by nothing. */
export function useIsSeen(isSeenAtOnce = false) {
  const [isSeen, setSeen] = useState(isSeenAtOnce || document.hidden) // a page in the background gets no frames
  useEffect(() => {
    if (isSeen) return
    let timer: ReturnType<typeof setTimeout> | undefined
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(() => setSeen(true)) // after this frame
    })
    return () => {
      cancelAnimationFrame(frame)
      clearTimeout(timer)
    }
  }, [isSeen])
  return isSeen
}
