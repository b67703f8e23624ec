import { faAngleDown } from '@fortawesome/free-solid-svg-icons/faAngleDown'
import { faAngleRight } from '@fortawesome/free-solid-svg-icons/faAngleRight'
import { T5 } from 'kits/settings-theme/themeIndex'
import { StyledLabel } from '~/_components/MenuRedesign/Shared/StyledComponents/StyledLinkComponents'
import { StyledIcon } from '~/_components/MenuRedesign/Shared/StyledComponents/StyledNodeComponents'
import { useToggleCategoryOpenState } from '~/graphql/hooks/menu'
import type { NodeProps } from '../NodeProps'
import { CreateButton } from './CreateButton'

export function CategoryNode({ item, isOpen, isExpanded, tabIndex, toggle }: NodeProps) {
  const { id, value = '' } = item
  const { toggle: save } = useToggleCategoryOpenState({ id, isOpen: !isOpen })
  const handleClick = () => {
    save()
    toggle(id)
  }
  return (
    <div className="menu-row menu-category" title={value}>
      <button type="button" className="menu-control" aria-expanded={isOpen} tabIndex={tabIndex} onClick={handleClick}>
        <StyledIcon icon={isOpen ? faAngleDown : faAngleRight} />
        <StyledLabel as={T5}>{value}</StyledLabel>
      </button>
      {item.allowCreate && isExpanded && <CreateButton category={item} tabIndex={tabIndex} />}
    </div>
  )
}
