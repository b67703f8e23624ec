import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react'

interface PageSize {
  width: number
  height: number
}

/** Both widths are whole numbers: what is equal may seem a pixel apart. */
const isSame = (width: number, other: number) => Math.abs(width - other) <= 1

/**
 * Fits a framed page, which tells its own size, into the width of a container. A page that has room enough gets a frame of
 * that width (ratio 1), and is laid out anew when it changes. Any other is held at the width that it needs, and scaled.
 *
 * Browsers run such pages apart, so what one tells may come from before its frame last changed. Holding it at that width
 * would make it tell that width again, on and on. So a width that isn't the frame's counts after a pause without other news.
 */
export function usePageScale(container: RefObject<HTMLElement | null>) {
  const [iframeDimensions, setIframeDimensions] = useState<PageSize>({ width: 0, height: 0 })
  const [iframeRatio, setIframeRatio] = useState(1)
  const told = useRef(iframeDimensions)
  const pause = useRef(100)
  const timer = useRef<number>(undefined)
  const isHeld = iframeRatio !== 1

  const handleOnDimensionsChange = ({ width, height }: PageSize) => {
    window.clearTimeout(timer.current)
    const available = container.current?.clientWidth
    if (!available || !width) return
    setIframeDimensions({ width, height })
    setIframeRatio(isSame(width, available) ? 1 : available / width)
  }
  const rescaleSoon = () => {
    window.clearTimeout(timer.current)
    timer.current = window.setTimeout(() => handleOnDimensionsChange(told.current), pause.current)
  }

  const handleResize = useEffectEvent((available: number) => {
    if (available > iframeDimensions.width) setIframeRatio(1) // it may have room enough now
    rescaleSoon()
  })
  useEffect(() => {
    let known = 0
    const watch = new ResizeObserver(([entry]) => {
      const { width } = entry!.contentRect
      if (width !== known) handleResize(width)
      known = width
    })
    watch.observe(container.current!)
    return () => {
      watch.disconnect()
      window.clearTimeout(timer.current)
    }
  }, [container])

  const takeSize = (size: PageSize) => {
    const isFirst = !told.current.width
    told.current = size
    if (isHeld && size.width < iframeDimensions.width) {
      // No page needs less than it is held at: this one is only slow.
      pause.current = Math.min(2 * pause.current, 2000)
      setIframeRatio(1)
    }
    const frameWidths = [container.current!.clientWidth, isHeld ? iframeDimensions.width : 0]
    if (isFirst || frameWidths.some((width) => isSame(width, size.width))) handleOnDimensionsChange(size)
    else rescaleSoon()
  }
  return { iframeDimensions, iframeRatio, takeSize }
}
