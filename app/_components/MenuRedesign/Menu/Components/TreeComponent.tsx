import { faMagnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass'
import { useMemo } from 'react'
import { useLocation } from 'react-router'
import { constructNode } from '~/_components/MenuRedesign/Shared/openRows'
import { StyledLabel } from '~/_components/MenuRedesign/Shared/StyledComponents/StyledLinkComponents'
import { StyledIcon } from '~/_components/MenuRedesign/Shared/StyledComponents/StyledNodeComponents'
import { StyledTreeComponent } from '~/_components/MenuRedesign/Shared/StyledComponents/StyledTreeComponent'
import { useOpenRows } from '~/_components/MenuRedesign/Shared/useOpenRows'
import { Translate } from '~/_translate/Translate'
import { useDrawerContext } from '~/navigation/DrawerContext'
import { useMenuContext } from '../Context/MenuContext'
import { SHOW_ALL } from '../Hooks/fixOrderMenuItems'
import { isLinkSelected } from './NodeTypes/linkTarget'
import { StyledNode } from './StyledNode'

/** What the filter shows above the button that ends it. */
const noMatch = (
  <div className="menu-notice">
    <StyledIcon icon={faMagnifyingGlass} />
    <StyledLabel>
      <Translate id="no_results" />
    </StyledLabel>
  </div>
)

/** The menu as a list of the rows that are open. */
export function TreeComponent() {
  const { menuRoot, menuItems, openStatesRef, itemsInFavorites, filterActive, filteredItems, shouldScrollIntoViewRef } =
    useMenuContext()!
  const { isMenuConditionalStyleVisible: isExpanded, toggleSidebar } = useDrawerContext()!
  const location = useLocation()

  const root = useMemo(() => constructNode({ children: menuRoot }), [menuRoot])
  const { rows, toggle } = useOpenRows(root, menuItems, openStatesRef)
  const selected = useMemo(
    () => rows.filter(({ item }) => item.__typename === 'Link' && isLinkSelected(item.href, location)),
    [rows, location],
  )

  return (
    <StyledTreeComponent
      rows={rows}
      start={selected[0] ? rows.indexOf(selected[0]) : -1}
      listId={filterActive ? filteredItems.join() : ''}
      revealRef={shouldScrollIntoViewRef}
      isNarrow={!isExpanded}
      notice={menuRoot[0] === SHOW_ALL && noMatch}
    >
      {(row, tabIndex) => (
        <StyledNode
          item={row.item}
          level={row.level}
          isOpen={row.isOpen}
          isSelected={selected.includes(row)}
          isFavorite={itemsInFavorites.includes(row.item.id)}
          isExpanded={isExpanded}
          tabIndex={tabIndex}
          toggle={toggle}
          toggleSidebar={toggleSidebar}
        />
      )}
    </StyledTreeComponent>
  )
}
