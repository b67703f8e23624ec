import { mapValues } from 'es-toolkit/object'
import { isEqual } from 'es-toolkit/predicate'
import { useMemo, useRef } from 'react'
import { emptyMenu, type MenuDocument } from '~/graphql/hooks/menu'
import { fixOrderMenuItems } from './fixOrderMenuItems'

interface FilterState {
  filterActive: boolean
  filteredItems: string[]
}

/** The menu with every item that stayed as it was itself: only what has changed is drawn anew. */
const keepUnchanged = (held: MenuDocument, next: MenuDocument): MenuDocument => ({
  order: isEqual(held.order, next.order) ? held.order : next.order,
  menuItems: mapValues(next.menuItems, (item) => {
    const before = held.menuItems[item.id]
    return before && isEqual(before, item) ? before : item
  }),
})

export const getTreeTrunkChildren = ({ filterActive, filteredItems, order }: FilterState & { order: string[] }) =>
  filterActive ? filteredItems : order

/** What the sidebar shows of the menu: the ids at its top, and every item by its id. */
export function useMenuItemsCleaned({
  order: orderDirty,
  menuItems: menuItemsDirty,
  filterActive,
  filteredItems,
}: MenuDocument & FilterState) {
  const held = useRef(emptyMenu)
  const { order, menuItems } = useMemo(() => {
    held.current = keepUnchanged(held.current, fixOrderMenuItems({ orderDirty, menuItemsDirty }))
    return held.current
  }, [orderDirty, menuItemsDirty])
  const menuRoot = useMemo(
    // The filter also finds links that the menu leaves out in the phone shell.
    () => getTreeTrunkChildren({ filterActive, filteredItems: filteredItems.filter((id) => id in menuItems), order }),
    [filterActive, filteredItems, menuItems, order],
  )
  return { menuRoot, menuItems }
}
