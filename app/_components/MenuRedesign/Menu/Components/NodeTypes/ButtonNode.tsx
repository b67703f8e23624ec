import { faCircleXmark } from '@fortawesome/free-solid-svg-icons/faCircleXmark'
import type { MouseEvent } from 'react'
import { useMenuContext } from '~/_components/MenuRedesign/Menu/Context/MenuContext'
import { StyledLabel } from '~/_components/MenuRedesign/Shared/StyledComponents/StyledLinkComponents'
import { StyledIcon } from '~/_components/MenuRedesign/Shared/StyledComponents/StyledNodeComponents'
import type { NodeProps } from '../NodeProps'

/** Ends the filter. */
export function ButtonNode({ item: { value = '' }, isExpanded, tabIndex }: NodeProps) {
  const { onClear, onFocus } = useMenuContext()!
  const handleClick = ({ detail }: MouseEvent) => {
    onClear()
    if (!detail) onFocus() // pressed by the keyboard: the button goes, and the focus with it
  }
  return (
    <div className="menu-row" title={value}>
      <button type="button" className="menu-control menu-button" tabIndex={tabIndex} onClick={handleClick}>
        {!isExpanded && <StyledIcon icon={faCircleXmark} />}
        <StyledLabel>{value}</StyledLabel>
      </button>
    </div>
  )
}
