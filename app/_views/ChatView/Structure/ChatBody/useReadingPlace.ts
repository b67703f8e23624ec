import { useCallback, useEffect, useLayoutEffect, useRef } from 'react'
import { findRowInView } from './findRowInView'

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
  const place = useRef<{ row: Element; bottom: number }>(undefined)

  const isAtEnd = useCallback(() => !!list.current && list.current.scrollTop > -END, [])
  const notePlace = () => {
    const { top } = list.current!.getBoundingClientRect()
    const row = isAtEnd() ? undefined : findRowInView(rows.current!, top)
    // by its lower edge: the name above a message goes when an older page begins its group
    place.current = row && { row, bottom: row.getBoundingClientRect().bottom - top }
  }
  const scrollToEnd = useCallback(() => {
    list.current!.scrollTop = 0
    place.current = undefined
  }, [])

  useLayoutEffect(() => {
    const frame = list.current!
    const holder = new ResizeObserver(() => {
      if (!place.current?.row.isConnected) return
      const { row, bottom } = place.current
      frame.scrollTop += row.getBoundingClientRect().bottom - frame.getBoundingClientRect().top - bottom
    })
    holder.observe(frame)
    holder.observe(rows.current!)
    return () => holder.disconnect()
  }, [])

  // biome-ignore lint/correctness/useExhaustiveDependencies: whichever message it is
  useLayoutEffect(scrollToEnd, [lastMessage, scrollToEnd])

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

  return { list, rows, isAtEnd, notePlace }
}
