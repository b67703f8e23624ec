import { FAVORITES, type MenuDocument, type MenuItem } from '~/graphql/hooks/menu'

/** The top level: where items hang that no category holds. */
export const MENU_ROOT = 'menuRoot'
/** In place of the sibling before it, for an item that comes first. */
export const TOP = 'top'

/** An item's category, or the top level, and the sibling right before it there. */
export interface MenuPlace {
  parentValue: string
  sortAfterValue: string
}

export const isCategory = (item?: MenuItem) => item?.__typename === 'Category'

/** The favourites are another list of what hangs elsewhere. */
const isContainer = (item: MenuItem) => (isCategory(item) || item.__typename === 'landingZone') && item.id !== FAVORITES

/** Nothing for an item that hangs nowhere. */
export function getParentOfItem({ order, menuItems }: MenuDocument, id: string) {
  if (order.includes(id)) return MENU_ROOT
  return Object.values(menuItems).find((item) => isContainer(item) && item.children?.includes(id))?.id
}

export const childrenOf = ({ order, menuItems }: MenuDocument, parent: string) =>
  parent === MENU_ROOT ? order : (menuItems[parent]?.children ?? [])

/** Without a parent for an item that hangs nowhere: the top level is then a place to move it to. */
export function placeOf(menu: MenuDocument, id: string): MenuPlace {
  const parentValue = getParentOfItem(menu, id) ?? ''
  const siblings = childrenOf(menu, parentValue)
  return { parentValue, sortAfterValue: siblings[siblings.indexOf(id) - 1] ?? TOP }
}
