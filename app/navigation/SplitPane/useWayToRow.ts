import { sortBy } from 'es-toolkit'
import { type FocusEvent, useRef } from 'react'

/** Takes the keyboard to the row of a list that is open, the last one first: several notifications may lead to one post. */
export function focusOpenRow(list: HTMLElement, last?: Element | null, otherwise = list) {
  const openRows = list.querySelectorAll<HTMLElement>('[aria-current=true]')
  // A row in an unseen tab doesn't take the focus.
  const places = sortBy([...openRows], [(row) => row !== last])
  for (const place of [...places, otherwise]) {
    place.focus()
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
  const goToRow = () => focusOpenRow(start.current!.parentElement!, lastRow.current, start.current!)
  return { start, onFocus, goToRow }
}
