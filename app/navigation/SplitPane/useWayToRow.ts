import { sortBy } from 'es-toolkit'
import { type FocusEvent, useRef } from 'react'

/** For a list beside its details: takes the keyboard back to the row that is open, or to the start where none is there. */
export function useWayToRow() {
  const start = useRef<HTMLDivElement>(null)
  const lastRow = useRef<Element>(null)

  const onFocus = ({ target }: FocusEvent) => {
    if (target.matches('[aria-current]')) lastRow.current = target
  }
  const goToRow = () => {
    const openRows = start.current!.parentElement!.querySelectorAll<HTMLElement>('[aria-current=true]')
    // Several notifications may lead to one post. A row in an unseen tab doesn't take the focus.
    const places = sortBy([...openRows], [(row) => row !== lastRow.current])
    for (const place of [...places, start.current!]) {
      place.focus()
      if (document.activeElement === place) return
    }
  }
  return { start, onFocus, goToRow }
}
