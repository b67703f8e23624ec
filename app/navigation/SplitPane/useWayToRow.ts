import { sortBy } from 'es-toolkit'
import { type FocusEvent, useRef } from 'react'

interface WayToRow {
  /** Where the member was last: several notifications may lead to one post. */
  last: Element | null
  /** For a list without an open row. */
  otherwise: HTMLElement
  preventScroll?: boolean
}

/** Takes the focus to the row of a list that is open. */
export function focusOpenRow(list: Element, { last, otherwise, preventScroll }: WayToRow) {
  const openRows = list.querySelectorAll<HTMLElement>('[aria-current=true]')
  // A row in an unseen tab doesn't take the focus.
  const places = sortBy([...openRows], [(row) => row !== last])
  for (const place of [...places, otherwise]) {
    place.focus({ preventScroll })
    if (document.activeElement === place) return
  }
}

/** For a list beside its details: takes the keyboard back to the row that is open, or to the start where none is there. */
export function useWayToRow() {
  const start = useRef<HTMLDivElement>(null)
  const lastRow = useRef<Element>(null)

  const onFocus = ({ target }: FocusEvent) => {
    if (target.matches('[aria-current]')) lastRow.current = target
  }
  const goToRow = () =>
    focusOpenRow(start.current!.parentElement!, { last: lastRow.current, otherwise: start.current! })
  return { start, onFocus, goToRow }
}
