import { mapValues } from 'es-toolkit/object'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { FAVORITES, HIDDEN, type MenuDocument, type MenuItem } from '~/graphql/hooks/menu'

type MenuItems = MenuDocument['menuItems']

export const SHOW_ALL = 'showAllButton'
/** The row below the matches of a search, which ends it. */
export const showAllItem: MenuItem = { id: SHOW_ALL, value: 'Show All', __typename: 'ClearButton' }

/** Deeper links don't count as content of a category. */
const MAXIMUM_DEPTH = 10

/** The ids of categories carry one of these words, those of links neither. */
const isChildACategory = (id: string) => /section|loops/i.test(id)

const filterItems = (menuItems: MenuItems, isKept: (item: MenuItem) => boolean): MenuItems =>
  Object.fromEntries(Object.entries(menuItems).filter(([, item]) => isKept(item)))

const filterChildren = (menuItems: MenuItems, isKept: (childId: string, parent: MenuItem) => boolean): MenuItems =>
  mapValues(menuItems, (item) =>
    item.children ? { ...item, children: item.children.filter((id) => isKept(id, item)) } : item,
  )

/** The category that lists an item; "order" for the top. */
export function getParentOfItem({ menuItems, order, id }: MenuDocument & { id: string }) {
  if (order.includes(id)) return 'order'
  return Object.values(menuItems).find((item) => item.__typename === 'Category' && item.children?.includes(id))?.id
}

/** Puts the children of each landing zone in its place. */
export function assignChildrenToGrandparents({ order, menuItems }: MenuDocument) {
  const lists = new Map([['order', order]])
  for (const zone of Object.values(menuItems).filter(({ __typename }) => __typename === 'landingZone')) {
    const parent = getParentOfItem({ menuItems, order, id: zone.id })
    if (!parent) continue
    const list = lists.get(parent) ?? menuItems[parent]!.children!
    const place = list.indexOf(zone.id)
    lists.set(
      parent,
      list.flatMap((id, index) => (id !== zone.id ? id : index === place ? (zone.children ?? []) : [])),
    )
  }
  return {
    orderReassigned: lists.get('order')!,
    menuItemsReassigned: mapValues(menuItems, (item) =>
      lists.has(item.id) ? { ...item, children: lists.get(item.id)! } : item,
    ),
  }
}

/** A favourite stands among the favourites alone. */
export function removeFavoriteDuplicates({ order, menuItems }: MenuDocument): MenuDocument {
  const favorites = new Set(menuItems[FAVORITES]?.children)
  return {
    order: order.filter((id) => !favorites.has(id)),
    menuItems: filterChildren(menuItems, (id, parent) => parent.id === FAVORITES || !favorites.has(id)),
  }
}

interface ChildCheck {
  child: string
  menuItemsRemovedDupes: MenuItems
  /** What was found so far. */
  acc: string[]
  depthCounter: number
}

/** Adds the links that hang below a child, however deep. */
export function recursiveEmptyChildCategoryCheck({
  child,
  menuItemsRemovedDupes,
  acc,
  depthCounter,
}: ChildCheck): string[] {
  if (depthCounter === MAXIMUM_DEPTH) return acc
  if (!isChildACategory(child)) return [...acc, child]
  const below = (menuItemsRemovedDupes[child]?.children ?? []).flatMap((grandchild) =>
    recursiveEmptyChildCategoryCheck({
      child: grandchild,
      menuItemsRemovedDupes,
      acc: [],
      depthCounter: depthCounter + 1,
    }),
  )
  return [...acc, ...below]
}

/** The containers without anything to show. */
export function getChildlessCategories(menuItems: MenuItems) {
  const hasLinks = ({ children = [] }: MenuItem) =>
    children.some(
      (child) =>
        recursiveEmptyChildCategoryCheck({ child, menuItemsRemovedDupes: menuItems, acc: [], depthCounter: 0 }).length,
    )
  return Object.values(menuItems)
    .filter(({ __typename }) => __typename === 'Category' || __typename === 'landingZone')
    .filter((item) => !item.alwaysVisible && (item.id === HIDDEN || !hasLinks(item)))
    .map(({ id }) => id)
}

/** Turns the menu as the server sends it into what the sidebar shows. */
export function fixOrderMenuItems({
  orderDirty,
  menuItemsDirty,
}: {
  orderDirty: string[]
  menuItemsDirty: MenuItems
}): MenuDocument {
  const items = isNativeShell() ? filterItems(menuItemsDirty, ({ desktopOnly }) => !desktopOnly) : menuItemsDirty
  // Lists may name what isn't there, links for desktops among it: it would show as a blank row.
  const exists = (id: string) => id in items
  const { orderReassigned, menuItemsReassigned } = assignChildrenToGrandparents({
    order: orderDirty.filter(exists),
    menuItems: filterChildren(items, exists),
  })
  const { order, menuItems } = removeFavoriteDuplicates({ order: orderReassigned, menuItems: menuItemsReassigned })
  const childless = new Set(getChildlessCategories(menuItems))
  const isShown = (id: string) => !childless.has(id)
  return {
    order: order.filter((id) => isShown(id) && id !== HIDDEN),
    menuItems: {
      ...filterChildren(
        filterItems(menuItems, ({ id }) => isShown(id)),
        isShown,
      ),
      [SHOW_ALL]: showAllItem,
    },
  }
}
