/*
 * Draws the row of a category as one button, with an arrow and the name, and puts the children
 * beside that button rather than in it. It keeps no state: the caller passes `isOpen` and changes
 * it through `onToggle`.
 */
import { faAngleDown } from '@fortawesome/free-solid-svg-icons/faAngleDown'
import { faAngleRight } from '@fortawesome/free-solid-svg-icons/faAngleRight'
import { T5 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { useNoName } from '../useNoName'
import { StyledLabel } from './StyledLinkComponents'
import { StyledIcon } from './StyledNodeComponents'

interface CategoryRowProps {
  name?: string
  isOpen: boolean
  tabIndex: 0 | -1
  onToggle: () => void
  /** At the end of the row. */
  children?: ReactNode
}

/** A category that opens and closes. */
export const CategoryRow = ({ name = '', isOpen, tabIndex, onToggle, children }: CategoryRowProps) => {
  // Read on each drawing, as a hook must be, but used only when `name` is empty: a named button is
  // read out by its label.
  const noName = useNoName()
  return (
    <div className="menu-row menu-category" title={name}>
      <button
        type="button"
        className="menu-control"
        aria-label={name ? undefined : noName}
        aria-expanded={isOpen}
        tabIndex={tabIndex}
        onClick={onToggle}
      >
        <StyledIcon icon={isOpen ? faAngleDown : faAngleRight} />
        <StyledLabel as={T5}>{name}</StyledLabel>
      </button>
      {children}
    </div>
  )
}
