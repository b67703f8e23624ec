import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { useLayoutEffect, useRef, useState } from 'react'
import { flushSync } from 'react-dom'

/** In px. */
const BREAKPOINT_WIDTH = 400

/** Whether the element with the `ref` is wide enough for buttons with texts. Other changes of its width draw nothing. */
export function useHasRoomForText() {
  const ref = useRef<HTMLElement>(null)
  const { isMobile } = useMobileDesktopMedia()
  const [withText, setWithText] = useState(!isMobile)
  useLayoutEffect(() => {
    const watch = new ResizeObserver(([entry]) => {
      const { width } = entry!.contentRect
      if (width) flushSync(() => setWithText(width >= BREAKPOINT_WIDTH)) // before the paint
    })
    watch.observe(ref.current!)
    return () => watch.disconnect()
  }, [])
  return { ref, withText }
}
