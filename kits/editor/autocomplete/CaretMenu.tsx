/*
 * Draws the suggestions as a listbox in the body of the page, while the keyboard focus stays in
 * the editor's text. Entries, active index and place come in as props, so the list holds no state
 * of its own; the pointer reports back through onPoint and onChoose. Row ids are built by a
 * function that the caller shares, which lets the text name the active row to screen readers.
 */
import { useText } from 'kits/settings-theme/failureText'
import { styled } from 'kits/settings-theme/themeIndex'
import { type CSSProperties, type PointerEventHandler, type SyntheticEvent, useEffect, useRef } from 'react'
import { createPortal } from 'react-dom'
import type { MenuEntry } from './menuEntries'

const List = styled('div')(({ theme: { color, shadow } }) => ({
  position: 'fixed',
  zIndex: 16_000, // above every modal
  boxSizing: 'border-box',
  overflow: 'auto',
  overscrollBehavior: 'contain',
  padding: '0.25rem',
  borderRadius: 6,
  background: color.neutral[600],
  boxShadow: shadow.big,
  color: color.white,
  '[role=option]': {
    display: 'flex',
    alignItems: 'center',
    gap: '0.625rem',
    boxSizing: 'border-box',
    minHeight: '2.5rem',
    padding: '0.25rem 0.5rem',
    borderRadius: 4,
    cursor: 'pointer',
  },
  '[aria-selected=true]': { background: color.neutral[500] },
  '[role=option] > :last-child': { minWidth: 0, overflowWrap: 'anywhere' },
  '.picture': { width: 28, textAlign: 'center', fontSize: '1.25rem', lineHeight: '1.5rem' },
  code: { whiteSpace: 'pre-wrap', fontFamily: "'Source Code Pro', monospace", fontSize: '0.8125rem' },
}))

interface CaretMenuProps {
  id: string
  entries: MenuEntry[]
  /**
   * Index into entries, not a key: it marks the selected row and finds the child to scroll to.
   */
  active: number
  place: CSSProperties
  onPointerDownCapture: PointerEventHandler
  onPoint: (entry: MenuEntry) => void
  onChoose: (entry: MenuEntry) => void
}

/**
 * The rows and the aria-activedescendant of the text must agree on this form: menu "m" and index 2
 * give "m-2".
 */
export const optionId = (menuId: string, index: number) => `${menuId}-${index}`

// The focus stays in the text, and what lies around the editor hears nothing of the menu.
const keepFocus = (event: SyntheticEvent) => {
  // A mouse press would by default take the focus from the text, and the blur would close the menu
  // before the click arrives.
  event.preventDefault()
  // React hands the events of a portal to its ancestors in the component tree, even though the
  // list lies in the body.
  event.stopPropagation()
}

/** What can be chosen while somebody types. Keys reach it by way of the text. */
export function CaretMenu({ id, entries, active, place, onPointerDownCapture, onPoint, onChoose }: CaretMenuProps) {
  const list = useRef<HTMLDivElement>(null)
  useEffect(() => {
    // Works because the rows are the direct children of the list, in the order of entries.
    // "nearest" scrolls nothing while the row is in full view.
    list.current?.children[active]?.scrollIntoView({ block: 'nearest' })
  }, [active])
  return createPortal(
    <List
      ref={list}
      id={id}
      role="listbox"
      aria-label={useText('suggestions', 'Suggestions')}
      style={place}
      onMouseDown={keepFocus}
      onPointerDownCapture={onPointerDownCapture}
    >
      {entries.map((entry, index) => (
        // biome-ignore lint/a11y/useKeyWithClickEvents: the text has the focus and hands on its keys
        // biome-ignore lint/a11y/useFocusableInteractive: as above
        <div
          key={entry.key}
          id={optionId(id, index)}
          role="option"
          aria-selected={index === active}
          onPointerMove={() => onPoint(entry)}
          onClick={(event) => {
            event.stopPropagation()
            onChoose(entry)
          }}
        >
          {entry.row}
        </div>
      ))}
    </List>,
    document.body,
  )
}
