import { type ReactNode, useMemo } from 'react'
import { useLocation } from 'react-router'
import { constructNode } from '~/_components/MenuRedesign/Shared/openRows'
import { StyledTreeComponent } from '~/_components/MenuRedesign/Shared/StyledComponents/StyledTreeComponent'
import { useOpenRows } from '~/_components/MenuRedesign/Shared/useOpenRows'
import { useDrawerContext } from '~/navigation/DrawerContext'
import { useMenuContext } from '../Context/MenuContext'
import { SHOW_ALL } from '../Hooks/fixOrderMenuItems'
import { isLinkSelected } from './NodeTypes/linkTarget'
import { NoMatch } from './notices'
import { StyledNode } from './StyledNode'

/** The menu as a list of the rows that are open; `notice` stands above them. */
export function TreeComponent({ notice }: { notice?: ReactNode }) {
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
      items={menuItems}
      start={selected[0] ? rows.indexOf(selected[0]) : -1}
      listId={filterActive ? filteredItems.join() : ''}
      revealRef={shouldScrollIntoViewRef}
      isNarrow={!isExpanded}
      notice={menuRoot[0] === SHOW_ALL ? <NoMatch /> : notice}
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
