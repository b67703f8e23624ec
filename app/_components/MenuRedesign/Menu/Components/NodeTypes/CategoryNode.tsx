import { CategoryRow } from '~/_components/MenuRedesign/Shared/StyledComponents/CategoryRow'
import { useToggleCategoryOpenState } from '~/graphql/hooks/menu'
import type { NodeProps } from '../NodeProps'
import { CreateButton } from './CreateButton'

export function CategoryNode({ item, isOpen, isExpanded, tabIndex, toggle }: NodeProps) {
  const { id, value } = item
  const { toggle: save } = useToggleCategoryOpenState({ id, isOpen: !isOpen })
  const handleToggle = () => {
    save()
    toggle(id)
  }
  return (
    <CategoryRow name={value} isOpen={isOpen} tabIndex={tabIndex} onToggle={handleToggle}>
      {item.allowCreate && isExpanded && <CreateButton category={item} tabIndex={tabIndex} />}
    </CategoryRow>
  )
}
