/*
 * Draws the search field of a menu and reports typing, focus wishes and clearing to its owner,
 * which does the filtering. The input is uncontrolled: its text lives in the DOM, and the owner
 * empties it through inputRef when onClear is called. Clearing happens by Escape, by the button,
 * or when the field unmounts.
 */
import { faMagnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass'
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { type KeyboardEvent, type RefObject, useEffect } from 'react'
import { useTranslate } from '~/_translate/useTranslate'

/**
 * As a label around the input, it passes a press on the space beside the text on to the input.
 */
const Field = styled('label')(({ theme: { font } }) => ({
  flex: 1,
  display: 'flex',
  alignItems: 'center',
  minWidth: 0,
  borderRadius: 6,
  boxShadow: 'inset 0 0 0 1px color-mix(in srgb, currentColor 40%, transparent)',
  cursor: 'text',
  transition: 'box-shadow 150ms',
  '&:focus-within': { boxShadow: 'inset 0 0 0 2px currentColor' },
  // Only the icon has room there.
  '&.narrow': { boxShadow: 'none', input: { opacity: 0 } },
  input: {
    flex: 1,
    minWidth: 0,
    height: '2.5rem',
    padding: 0,
    border: 0,
    outline: 'none',
    background: 'none',
    color: 'var(--menu-text)',
    textOverflow: 'ellipsis',
    font: `${font.style} 600 0.875rem/1.25rem ${font.family}`,
    transition: 'opacity 150ms',
  },
  'input::placeholder': { color: 'inherit', fontWeight: 400, opacity: 1 },
}))

interface MenuFilterProps {
  placeholder: string
  inputRef: RefObject<HTMLInputElement | null>
  /**
   * Decides whether the clear button shows; the input's own text isn't looked at for that.
   */
  filterActive: boolean
  onFilterChange: (text: string) => void
  onFocus: () => void
  /**
   * Has to remain the same function between renders: it is also an effect's cleanup, so replacing
   * it calls the old one and would clear the field in the middle of typing.
   */
  onClear: () => void
  /** There is room for the icon alone. */
  isNarrow?: boolean
}

/** Filters a tree of menu rows by what is typed. */
export function MenuFilter({
  placeholder,
  inputRef,
  filterActive,
  onFilterChange,
  onFocus,
  onClear,
  isNarrow = false,
}: MenuFilterProps) {
  const clear = useTranslate({ id: 'clear_search', defaultText: 'Clear search' })

  // The next form of the menu begins with an empty field.
  useEffect(() => onClear, [onClear])

  const handleKeyDown = (event: KeyboardEvent<HTMLInputElement>) => {
    // In an empty field Escape goes on to what lies around, so a first press clears the text and a
    // second can close the drawer.
    if (event.key !== 'Escape' || !event.currentTarget.value) return
    event.stopPropagation() // the drawer around stays open
    onClear()
  }
  const handleClear = () => {
    onClear()
    onFocus() // the button goes, and the focus with it
  }
  return (
    <Field className={isNarrow ? 'narrow' : undefined}>
      <Icon icon={faMagnifyingGlass} />
      <input
        ref={inputRef}
        aria-label={placeholder}
        placeholder={placeholder}
        autoComplete="off"
        onChange={({ target }) => onFilterChange(target.value)}
        onKeyDown={handleKeyDown}
      />
      {filterActive && <Icon icon={faXmark} label={clear} onClick={handleClear} />}
    </Field>
  )
}
