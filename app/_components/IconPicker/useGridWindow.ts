import { useCallback, useRef, useState } from 'react'

const pxPerRem = () => Number.parseFloat(getComputedStyle(document.documentElement).fontSize) || 16

/** The size of a cell in rem, and how many rows the box can show at once. */
interface GridLook {
  width: number
  height: number
  rows: number
}

/** For a long grid in a scrolling box: only the cells from `first` to `end`, in view or next to it, need be drawn. */
export function useGridWindow(count: number, { width, height, rows }: GridLook) {
  const box = useRef<HTMLElement>(null)
  const [columns, setColumns] = useState(1)
  const [topRow, setTopRow] = useState(0)

  const measure = useCallback(() => {
    if (!box.current) return
    setColumns(Math.max(1, Math.floor(box.current.clientWidth / (width * pxPerRem()))))
    setTopRow(Math.floor(box.current.scrollTop / (height * pxPerRem())))
  }, [width, height])
  const boxRef = useCallback(
    (element: HTMLElement | null) => {
      box.current = element
      measure()
      window.addEventListener('resize', measure)
      return () => window.removeEventListener('resize', measure)
    },
    [measure],
  )

  const scrollTo = (index: number) => {
    if (!box.current) return
    const cellHeight = height * pxPerRem()
    const top = Math.floor(index / columns) * cellHeight
    const { scrollTop, clientHeight } = box.current
    box.current.scrollTop = Math.min(top, Math.max(scrollTop, top + cellHeight - clientHeight))
  }

  /** Scrolls whatever is around the box, such as a dialog that would cut it off. */
  const showBox = useCallback(() => box.current?.scrollIntoView({ block: 'nearest' }), [])

  const firstRow = Math.max(0, topRow - 1)
  return {
    boxProps: { ref: boxRef, onScroll: measure },
    columns,
    first: firstRow * columns,
    end: Math.min(count, (topRow + rows + 1) * columns),
    scrollTo,
    showBox,
    /** Leaves room for the cells that aren't drawn. */
    gridStyle: {
      display: 'grid',
      gridTemplateColumns: `repeat(${columns}, 1fr)`,
      gridAutoRows: `${height}rem`,
      boxSizing: 'border-box',
      height: `${Math.ceil(count / columns) * height}rem`,
      paddingTop: `${firstRow * height}rem`,
    } as const,
  }
}
