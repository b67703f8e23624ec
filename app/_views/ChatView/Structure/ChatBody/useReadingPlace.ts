import { useCallback, useEffect, useLayoutEffect, useRef } from 'react'

/** Rows between two edges; they stand in the order of their places. */
function findRowsInView({ children }: Element, { top, bottom }: DOMRect) {
  let from = 0
  let to = children.length - 1
  while (from < to) {
    const middle = (from + to) >> 1
    if (children[middle]!.getBoundingClientRect().bottom > top) to = middle
    else from = middle + 1
  }
  const rows: Element[] = []
  for (let row = children[from]; row; row = row.nextElementSibling ?? undefined) {
    if (rows.length && row.getBoundingClientRect().top >= bottom) break
    rows.push(row)
  }
  return rows
}

/** In px: a zoomed page may never be exactly at its end. */
const END = 8

/**
 * Keeps what is being read in its place, whatever changes above and below it, and a list that stands at its end there.
 * Each new message brings the list to its end.
 *
 * The list is a reversed column: its position counts from its end, so that older messages move nothing. What is left to do
 * is to make up for all that changes below.
 */
export function useReadingPlace(lastMessage: string | undefined) {
  const list = useRef<HTMLElement>(null)
  const rows = useRef<HTMLDivElement>(null)
  /** Where the messages in view stood when the list had this position; none at the end. */
  const place = useRef<{ rows: { row: Element; bottom: number }[]; position: number }>(undefined)

  const isAtEnd = useCallback(() => !!list.current && list.current.scrollTop > -END, [])
  const scrollToEnd = useCallback(() => {
    list.current!.scrollTop = 0
    place.current = undefined
  }, [])
  /** After each change of position or size. Both may have happened at once: only scrolling may move what is read. */
  const holdPlace = useCallback(() => {
    const frame = list.current!
    const view = frame.getBoundingClientRect()
    // by its lower edge: the name above a message goes when an older page begins its group
    const bottomOf = (row: Element) => row.getBoundingClientRect().bottom - view.top
    const held = place.current?.rows.find(({ row }) => row.isConnected) // others may have been deleted
    if (held) {
      const shift = bottomOf(held.row) - held.bottom + frame.scrollTop - place.current!.position
      if (Math.abs(shift) >= 1) frame.scrollTop += shift
    }
    const inView = isAtEnd() ? [] : findRowsInView(rows.current!, view)
    place.current = { rows: inView.map((row) => ({ row, bottom: bottomOf(row) })), position: frame.scrollTop }
  }, [isAtEnd])

  useLayoutEffect(() => {
    const sizes = new ResizeObserver(holdPlace)
    sizes.observe(list.current!)
    sizes.observe(rows.current!)
    return () => sizes.disconnect()
  }, [holdPlace])

  /** When an own message fails, the one before is the last again: that is nothing new. */
  const known = useRef(new Set<string>())
  useLayoutEffect(() => {
    if (!lastMessage || known.current.has(lastMessage)) return
    known.current.add(lastMessage)
    scrollToEnd()
  }, [lastMessage, scrollToEnd])

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>
    const showEnd = () => {
      const isEditing = !!list.current!.querySelector(':focus')
      if (!isEditing) scrollToEnd()
    }
    const wait = () => {
      clearTimeout(timer)
      timer = setTimeout(showEnd, 100) // the keyboard has only begun to open
    }
    window.addEventListener('native.keyboardshow', wait)
    return () => {
      clearTimeout(timer)
      window.removeEventListener('native.keyboardshow', wait)
    }
  }, [scrollToEnd])

  return { list, rows, isAtEnd, holdPlace }
}
