/*
 * Draws one tag as an outer span with two parts: a body for the content, and beside it a button
 * that removes the item. The remaining props go to the body, which thereby takes focus, while
 * `className` and `ref` belong to the tag as a whole.
 */
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import type { HTMLAttributes, Ref } from 'react'
import { useTranslate } from '~/_translate/useTranslate'
import { CloseIcon } from './styledIcons'

const Tag = styled('span')(({ theme: { color } }) => ({
  display: 'inline-flex',
  alignItems: 'center',
  boxSizing: 'border-box',
  maxWidth: '100%',
  minHeight: '1.75rem',
  borderRadius: 6,
  background: color.neutral[200],
  color: color.neutral[700],
  '& > .icon': { color: color.neutral[500] },
  '&.sortable > :first-of-type': { cursor: 'move', touchAction: 'manipulation' },
  // big enough for a thumb
  '[data-full-screen] &': { minHeight: '2.5rem', '.icon': { '--icon-size': '2.5rem' } },
}))
/**
 * `minWidth: 0` lets the body shrink below its content, so a long label can't push the tag past
 * its `maxWidth`.
 */
const Body = styled('span')(({ theme }) => ({
  minWidth: 0,
  padding: '0.125rem 0.5rem',
  borderRadius: 'inherit',
  ':focus': { outline: `2px solid ${theme.color.neutral[600]}` },
}))

export interface TagItemProps extends HTMLAttributes<HTMLElement> {
  onDelete?: (event: unknown) => void
  disabled?: boolean
  limitSelectOption?: number
  hideSelected?: boolean
  /**
   * Sets the look and holds back mouse presses; the dragging itself comes through `ref` and
   * `handleRef`.
   */
  sortable?: boolean
  ref?: Ref<HTMLElement>
  /** The part that takes focus and drags the tag. */
  handleRef?: Ref<HTMLElement>
}

/** One chosen item. A single picker's is taken out by choosing another, or by Backspace. */
export function TagItem({
  children,
  onDelete,
  disabled,
  limitSelectOption,
  hideSelected,
  sortable,
  className,
  ref,
  handleRef,
  ...focusable
}: TagItemProps) {
  // This hook stands before the early return because React needs the same hooks in each drawing,
  // also when `hideSelected` changes.
  const remove = useTranslate({ id: 'remove', defaultText: 'Remove' })
  if (hideSelected) return null
  // With a limit of 3 and an `onDelete` the button shows; with a limit of 1 it doesn't, even if
  // `onDelete` is given.
  const isFixed = disabled || limitSelectOption === 1 || !onDelete
  return (
    <Tag ref={ref} className={sortable ? `${className} sortable` : className} draggable={false}>
      <Body
        {...focusable}
        ref={handleRef}
        // dragging neither opens the list nor moves the caret
        onMouseDown={sortable ? (event) => event.stopPropagation() : undefined}
      >
        {children}
      </Body>
      {!isFixed && <Icon iconComponent={<CloseIcon />} size={1.5} label={remove} tabIndex={-1} onClick={onDelete} />}
    </Tag>
  )
}
