import { defaultRangeExtractor, observeElementRect, type Range, useVirtualizer } from '@tanstack/react-virtual'
import { type RefObject, useEffect, useState } from 'react'

interface RowsInView {
  count: number
  /** In px, the same for all. */
  rowHeight: number
  /** What scrolls; other things may stand in it above the rows. */
  scroller: RefObject<HTMLElement | null>
  /** What holds the rows. Each has its place as `data-index`. */
  list: RefObject<HTMLElement | null>
}

/**
 * The places of those rows that have to be drawn: hundreds would hold up each key of a search. The row with the focus is
 * always there, or scrolling would take the focus away; and so are those that Tab leads to.
 */
export function useRowsInView({ count, rowHeight, scroller, list }: RowsInView) {
  const [offset, setOffset] = useState(0)
  const rangeExtractor = (range: Range) => {
    const places = defaultRangeExtractor(range)
    const focused = list.current?.querySelector<HTMLElement>('[data-index]:focus-within')?.dataset.index
    if (focused === undefined) return places
    const around = [-1, 0, 1].map((step) => Number(focused) + step).filter((place) => place >= 0 && place < count)
    return [...new Set([...places, ...around])].sort((a, b) => a - b)
  }
  const virtualizer = useVirtualizer<HTMLElement, Element>({
    count,
    getScrollElement: () => scroller.current,
    estimateSize: () => rowHeight,
    scrollMargin: offset,
    overscan: 2,
    rangeExtractor,
    // What isn't laid out yet may be as high as the window.
    observeElementRect: (instance, report) =>
      observeElementRect(instance, (rect) => report({ ...rect, height: rect.height || window.innerHeight })),
    useFlushSync: false,
  })
  // After each drawing: what stands above the rows may have changed its height.
  useEffect(() => {
    if (!scroller.current || !list.current) return
    const above = list.current.getBoundingClientRect().top - scroller.current.getBoundingClientRect().top
    setOffset(Math.round(above + scroller.current.scrollTop))
  })
  return virtualizer
    .getVirtualItems()
    .map(({ index }) => index)
    .filter((index) => index < count)
}
