import { faCircleXmark } from '@fortawesome/free-solid-svg-icons/faCircleXmark'
import type { MouseEvent } from 'react'
import { useTranslate } from '~/_translate/useTranslate'
import { StyledLabel } from './StyledLinkComponents'
import { StyledIcon } from './StyledNodeComponents'

interface ClearButtonRowProps {
  isNarrow?: boolean
  tabIndex: 0 | -1
  onClear: () => void
  /** Puts the keyboard into the search field. */
  onFocus: () => void
}

/** Ends the filter whose matches stand above. */
export function ClearButtonRow({ isNarrow = false, tabIndex, onClear, onFocus }: ClearButtonRowProps) {
  const text = useTranslate({ id: 'show_all', defaultText: 'Show All' })
  const handleClick = ({ detail }: MouseEvent) => {
    onClear()
    if (!detail) onFocus() // pressed by the keyboard: the button goes, and the focus with it
  }
  return (
    <div className="menu-row" title={text}>
      <button type="button" className="menu-control menu-button" tabIndex={tabIndex} onClick={handleClick}>
        {isNarrow && <StyledIcon icon={faCircleXmark} />}
        <StyledLabel>{text}</StyledLabel>
      </button>
    </div>
  )
}
