import { type FocusEvent, type KeyboardEvent, useLayoutEffect, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { placeNow } from './placeNow'

/**
 * Makes a long list one stop of the Tab key, with arrow keys, Home and End between its rows. The controls of the `active`
 * row have the `tabIndex` 0, all others -1. `start` is the row that is active while the focus is elsewhere.
 */
export function useRowFocus(rows: { key: string }[], start: number) {
  const list = useRef<HTMLUListElement>(null)
  const [focused, setFocused] = useState<{ rows: typeof rows; index: number }>()
  let active = focused?.index ?? start
  if (focused && focused.rows !== rows) {
    active = placeNow(focused.rows, focused.index, rows) ?? start
    setFocused({ rows, index: active })
  }

  const focusActive = (options?: FocusOptions) =>
    list.current?.querySelector<HTMLElement>('[tabindex="0"]')?.focus(options)

  useLayoutEffect(() => {
    if (focused && document.activeElement === document.body) focusActive({ preventScroll: true })
  })

  const moveTo = (index: number) => {
    if (!rows[index]) return
    flushSync(() => setFocused({ rows, index })) // drawn at once: it may be far away
    focusActive()
  }

  return {
    active,
    listProps: {
      ref: list,
      onFocus({ target }: FocusEvent) {
        const row = target.closest('li')
        // who closes a dialog whose row has gone comes back to the list
        if (!row) return focusActive({ preventScroll: true })
        const index = Number(row.dataset.index)
        if (index !== focused?.index) setFocused({ rows, index })
      },
      onBlur({ currentTarget, relatedTarget }: FocusEvent) {
        if (!currentTarget.contains(relatedTarget)) setFocused(undefined)
      },
      onKeyDown(event: KeyboardEvent) {
        const target = { ArrowDown: active + 1, ArrowUp: active - 1, Home: 0, End: rows.length - 1 }[event.key]
        if (target === undefined || event.altKey || event.ctrlKey || event.metaKey) return
        event.preventDefault()
        moveTo(target)
      },
    },
  }
}
