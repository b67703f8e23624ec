/*
 * Draws one row of the editor's tree, in a form that depends on the kind of its item. Links and
 * landing zones open their dialog from the whole row, while a category's row opens and closes it,
 * so that only its icon leads to the dialog. The tree passes in the tab index, the open state and
 * the toggle; the dialogs and the filter come from hooks.
 */
import { type CSSProperties, memo } from 'react'
import { SidebarImageSvgIcon } from '~/_components/MenuRedesign/Shared/SidebarImageSvgIcon'
import { CategoryRow } from '~/_components/MenuRedesign/Shared/StyledComponents/CategoryRow'
import { ClearButtonRow } from '~/_components/MenuRedesign/Shared/StyledComponents/ClearButtonRow'
import {
  StyledInnerContainer,
  StyledLabel,
} from '~/_components/MenuRedesign/Shared/StyledComponents/StyledLinkComponents'
import {
  StyledBackground,
  StyledEditIcon,
} from '~/_components/MenuRedesign/Shared/StyledComponents/StyledNodeComponents'
import { useTranslate } from '~/_translate/useTranslate'
import type { MenuItem } from '~/graphql/hooks/menu'
import type { MenuEditorItemType } from './Dialogs/MenuEditorEditItemModalBody'
import { useMenuEditorContext } from './MenuEditorContext'
import { useOpenItemDialog } from './useOpenItemDialog'

interface NodeProps {
  item: MenuItem
  isOpen: boolean
  tabIndex: 0 | -1
  toggle: (id: string) => void
}

/**
 * The item's name is part of the label, as in 'Edit: Rooms', so that the icons can be told apart
 * by screen readers.
 */
function EditIcon({ item, type, tabIndex }: Pick<NodeProps, 'item' | 'tabIndex'> & { type: MenuEditorItemType }) {
  const openItemDialog = useOpenItemDialog()
  const label = `${useTranslate({ id: 'edit' })}: ${item.value}`
  return <StyledEditIcon label={label} tabIndex={tabIndex} onClick={() => openItemDialog(type, item.id)} />
}

/**
 * The icon takes the row's tab index here, since it is the only way to the dialog.
 */
const CategoryNode = ({ item, isOpen, tabIndex, toggle }: NodeProps) => (
  <CategoryRow name={item.value} isOpen={isOpen} tabIndex={tabIndex} onToggle={() => toggle(item.id)}>
    <EditIcon item={item} type="category" tabIndex={tabIndex} />
  </CategoryRow>
)

/**
 * The icon does the same as the row's button, so it is left out of the tab order and the row has
 * one stop less.
 */
function LinkNode({ item, tabIndex }: NodeProps) {
  const openItemDialog = useOpenItemDialog()
  const { id, value = '', svgIcon, iconUrl } = item
  return (
    <div className="menu-row menu-link" title={value}>
      <StyledBackground />
      <button type="button" className="menu-control" tabIndex={tabIndex} onClick={() => openItemDialog('link', id)}>
        <StyledInnerContainer>
          <StyledLabel>{value}</StyledLabel>
          <span className="menu-link-icon">
            <SidebarImageSvgIcon svgIcon={svgIcon} imgSrc={iconUrl} isExpanded />
          </span>
        </StyledInnerContainer>
      </button>
      <EditIcon item={item} type="link" tabIndex={-1} />
    </div>
  )
}

function LandingZoneNode({ item, tabIndex }: NodeProps) {
  const openItemDialog = useOpenItemDialog()
  const { id, value = '' } = item
  return (
    <div className="menu-row menu-landing-zone" title={value}>
      <button type="button" className="menu-control" tabIndex={tabIndex} onClick={() => openItemDialog('landing', id)}>
        <StyledLabel>{value}</StyledLabel>
      </button>
      <EditIcon item={item} type="landing" tabIndex={-1} />
    </div>
  )
}

/**
 * The last row while a filter is on: it clears the filter and has no dialog.
 */
function ButtonNode({ tabIndex }: NodeProps) {
  const { onFilterClear, onFilterFocus } = useMenuEditorContext()
  return <ClearButtonRow tabIndex={tabIndex} onClear={onFilterClear} onFocus={onFilterFocus} />
}

/**
 * The keys are the values of `__typename` and have to match them exactly, capitals included.
 */
const nodeTypes: Partial<Record<string, typeof LinkNode>> = {
  Category: CategoryNode,
  Link: LinkNode,
  landingZone: LandingZoneNode,
  ClearButton: ButtonNode,
}

/** A row by the kind of its item; of an unknown kind, the label alone. */
const TreeNode = (props: NodeProps) => {
  const Node = nodeTypes[props.item.__typename]
  return Node ? <Node {...props} /> : <StyledLabel>{props.item.value}</StyledLabel>
}

/** One row of the tree, with a line for each item that it lies within. */
export const StyledNode = memo(function StyledNode({ level, ...node }: NodeProps & { level: number }) {
  // Rows at the top, at level 0, get no lines. Deeper ones pass their level to the style sheet, so
  // a row within two categories has `--menu-level` 2.
  return (
    <>
      {level > 0 && <span className="menu-lines" style={{ '--menu-level': level } as CSSProperties} />}
      <TreeNode {...node} />
    </>
  )
})
