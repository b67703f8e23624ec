/*
 * Draws the list that opens from a Select and places the focus in it. The current option is
 * whichever row has the focus, so the component keeps no state of its own for it. Options mark
 * themselves as available by a tabindex, and the list looks for that mark both when it opens and
 * at each key.
 */
import type { MenuListProps } from '@mui/material/MenuList'
import { ignoreRepeatedClick } from 'kits/react-tools/isRepeatedClick'
import { styled } from 'kits/settings-theme/themeIndex'
import { type ComponentProps, useLayoutEffect, useRef } from 'react'
import { useOptionKeys } from './useOptionKeys'

const List = styled('ul')(({ theme: { color, font } }) => ({
  margin: 0,
  padding: 0,
  outline: 'none',
  listStyle: 'none',
  font: `${font.style} 600 0.875rem/1.25rem ${font.family}`,
  '& > li': {
    position: 'relative',
    boxSizing: 'border-box',
    minHeight: '2.5rem',
    padding: '0.625rem 0.75rem 0.625rem 1.5rem',
    overflowWrap: 'anywhere',
    cursor: 'pointer',
    userSelect: 'none',
    WebkitTapHighlightColor: 'transparent',
  },
  '& > .suboption': { paddingLeft: '2.5rem' },
  '& > [aria-disabled]': { opacity: 0.7, cursor: 'default' },
  '& > [aria-selected=true]': { backgroundColor: color.neutral[700] },
  '& > [tabindex]:hover, & > :focus-visible': { backgroundColor: color.neutral[500] },
  '& > :focus-visible': { outline: `2px solid ${color.neutral[300]}`, outlineOffset: -2 },
  // drawn by the style, so that an option's text is only its own
  '& > [aria-selected=true]::before': {
    content: '""',
    position: 'absolute',
    left: '0.5rem',
    top: '0.875rem',
    width: '0.25rem',
    height: '0.5rem',
    border: 'solid currentColor',
    borderWidth: '0 2px 2px 0',
    transform: 'rotate(45deg)',
  },
}))

interface OptionProps extends ComponentProps<'li'> {
  disabled?: boolean
  selected?: boolean
}

/**
 * A disabled row gets no tabindex, which takes it out of optionsOf and of the hover style.
 * selected is dropped because the li has no such attribute; the styles go by aria-selected.
 */
export const Option = ({ disabled, selected: _, ...row }: OptionProps) => (
  <li {...row} aria-disabled={disabled || undefined} tabIndex={disabled ? undefined : -1} />
)

/**
 * Direct children only, in document order, so focusable elements inside a label don't count as
 * options.
 */
const optionsOf = (list: HTMLElement) => [...list.querySelectorAll<HTMLElement>(':scope > [tabindex]')]

/** The UI kit's own list draws every row anew at each key: too slow for a thousand of them. */
export function OptionList({ id, role, className, onKeyDown, 'aria-labelledby': labelledBy, children }: MenuListProps) {
  const list = useRef<HTMLUListElement>(null)
  const handleKey = useOptionKeys()
  useLayoutEffect(() => {
    const options = optionsOf(list.current!)
    // The selected option comes first, then the first available one. An empty list takes the focus
    // itself, which its own tabIndex of -1 permits, so that keys still arrive.
    const start = options.find((option) => option.ariaSelected === 'true') ?? options[0] ?? list.current!
    start.focus()
  }, [])

  return (
    <List
      ref={list}
      {...{ id, role, className, onKeyDown }}
      aria-labelledby={labelledBy}
      tabIndex={-1}
      onKeyDownCapture={(event) => handleKey(event, optionsOf(event.currentTarget))} // before the options' own
      // a long list opens over its field, under the pointer
      onClickCapture={ignoreRepeatedClick}
    >
      {children}
    </List>
  )
}
