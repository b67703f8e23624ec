import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { useLayoutEffect, useRef, useState } from 'react'

/** In px. */
const BREAKPOINT_WIDTH = 400

/** Whether the element with the `ref` is wide enough for buttons with texts. Other changes of its width draw nothing. */
export function useHasRoomForText() {
  const ref = useRef<HTMLElement>(null)
  const { isMobile } = useMobileDesktopMedia()
  const [withText, setWithText] = useState(!isMobile)
  useLayoutEffect(() => {
    const measure = (width: number) => setWithText(width >= BREAKPOINT_WIDTH)
    const { offsetWidth } = ref.current!
    if (offsetWidth) measure(offsetWidth) // before the first paint
    const watch = new ResizeObserver(([entry]) => measure(entry!.contentRect.width))
    watch.observe(ref.current!)
    return () => watch.disconnect()
  }, [])
  return { ref, withText }
}
