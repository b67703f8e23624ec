import { useEffect, useState } from 'react'

/** Whether the first drawing can be seen: what is drawn only then holds it up by nothing. */
export function useIsSeen() {
  const [isSeen, setSeen] = useState(document.hidden) // a page in the background gets no frames
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(() => setSeen(true)) // after this frame
    })
    return () => {
      cancelAnimationFrame(frame)
      clearTimeout(timer)
    }
  }, [])
  return isSeen
}
