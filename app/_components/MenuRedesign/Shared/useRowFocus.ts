import { type FocusEvent, type KeyboardEvent, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { openRows, type TreeItem, type TreeRow } from './openRows'
import { placeNow } from './placeNow'

type Row = Pick<TreeRow<TreeItem>, 'key' | 'item' | 'isOpen'>

const allOpen = { get: () => true }

/** The row that has the item now: its old one, a new one, or that of a closed item around it. */
const rowNow = ({ key, item: { id } }: Row, rows: Row[], items: Record<string, TreeItem>) =>
  rows.find((row) => row.key === key) ??
  rows.find(({ item }) => item.id === id) ??
  rows.find(({ item, isOpen }) => !isOpen && openRows(item, items, allOpen).some((inside) => inside.item.id === id))

/**
 * Makes a long list one stop of the Tab key, with arrow keys, Home and End between its rows. The controls of the `active`
 * row have the `tabIndex` 0, all others -1. `start` is the row that is active while the focus is elsewhere.
 */
export function useRowFocus(rows: Row[], items: Record<string, TreeItem>, start: number) {
  const list = useRef<HTMLUListElement>(null)
  /** `control` counts the controls of the row. */
  const [focused, setFocused] = useState<{ rows: typeof rows; index: number; control: number }>()
  let active = focused?.index ?? start
  if (focused && focused.rows !== rows) {
    const before = focused.rows[focused.index]
    const row = before && rowNow(before, rows, items)
    active = (row ? rows.indexOf(row) : placeNow(focused.rows, focused.index, rows)) ?? start
    setFocused({ rows, index: active, control: row?.item.id === before?.item.id ? focused.control : 0 })
  }

  const focusActive = (options?: FocusOptions, control = 0) => {
    const controls = list.current?.querySelectorAll<HTMLElement>('[tabindex="0"]')
    const element = controls?.[control] ?? controls?.[0]
    element?.focus(options)
    return element
  }

  const moveTo = (index: number) => {
    if (!rows[index]) return
    flushSync(() => setFocused({ rows, index, control: 0 })) // drawn at once: it may be far away
    focusActive()
  }

  return {
    active,
    /** Brings back the focus that went with its row when others were drawn. Tells whether the keyboard is in use. */
    restoreFocus() {
      if (!focused || document.activeElement !== document.body) return false
      return !!focusActive({ preventScroll: true }, focused.control)?.matches(':focus-visible')
    },
    listProps: {
      ref: list,
      onFocus({ target }: FocusEvent) {
        const row = target.closest('li')
        // who closes a dialog whose row has gone comes back to the list
        if (!row) return void focusActive({ preventScroll: true })
        const index = Number(row.dataset.index)
        const control = [...row.querySelectorAll('[tabindex]')].indexOf(target)
        if (index !== focused?.index || control !== focused.control) setFocused({ rows, index, control })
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
