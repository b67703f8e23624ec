import { useLayoutEffect, useRef, useState } from 'react'

/** The width in px of the element around the one with the `ref`. It counts up to `enough`: more makes no difference. */
export function useWidthAround(enough: number) {
  const ref = useRef<HTMLDivElement>(null)
  const [width, setWidth] = useState(enough)
  useLayoutEffect(() => {
    const around = ref.current!.parentElement!
    const measure = () => setWidth(Math.min(around.clientWidth, enough))
    measure() // before the first paint
    const watch = new ResizeObserver(measure)
    watch.observe(around)
    return () => watch.disconnect()
  }, [enough])
  return { ref, width }
}
