import { uniq } from 'es-toolkit/array'
import { HIDDEN, type MenuDocument, type MenuItem } from '~/graphql/hooks/menu'
import { childrenOf, getParentOfItem, isCategory, MENU_ROOT, type MenuPlace, TOP, withChildren } from './menuStructure'

/** What was changed in a dialog. Others may change the same menu meanwhile: all else is as it is by then. */
export interface MenuItemUpdate {
  id: string
  nameValue?: string
  place?: MenuPlace
}

/** Makes one change in the menu as it finds it. */
export type MenuOperation = (menu: MenuDocument) => MenuDocument

const stockCategoryObj = {
  __typename: 'Category',
  value: '',
  children: [],
  expand: 1,
  immutable: false,
  nestable: true,
  creationType: 'room',
  allowCreate: true,
  visible: true,
  alwaysVisible: false,
} satisfies Omit<MenuItem, 'id'>

/** Only categories that aren't fixed have names of their own here. */
export const isRenamable = (item?: MenuItem) => isCategory(item) && item?.immutable === false

function isWithin(menu: MenuDocument, id: string, parent: string) {
  const above = new Set<string>()
  for (let at: string | undefined = parent; at && !above.has(at); at = getParentOfItem(menu, at)) above.add(at)
  return above.has(id)
}

function updateItemLocation(menu: MenuDocument, id: string, { parentValue, sortAfterValue }: MenuPlace) {
  const canTakeIt = parentValue === MENU_ROOT || isCategory(menu.menuItems[parentValue])
  if (!canTakeIt || isWithin(menu, id, parentValue)) return menu
  const without = (ids: string[]) => ids.filter((each) => each !== id)
  const from = getParentOfItem(menu, id)
  const taken = from ? withChildren(menu, from, without(childrenOf(menu, from))) : menu
  const siblings = without(childrenOf(taken, parentValue))
  const at = siblings.indexOf(sortAfterValue) + 1
  return withChildren(taken, parentValue, [...siblings.slice(0, at), id, ...siblings.slice(at)])
}

/** Renames or moves an item; one that has gone meanwhile stays away. */
export const updateMenuItemInfo =
  ({ id, nameValue, place }: MenuItemUpdate): MenuOperation =>
  (menu) => {
    const item = menu.menuItems[id]
    if (!item) return menu
    const isRenamed = nameValue !== undefined && isRenamable(item)
    const renamed = isRenamed
      ? { ...menu, menuItems: { ...menu.menuItems, [id]: { ...item, value: nameValue } } }
      : menu
    return place ? updateItemLocation(renamed, id, place) : renamed
  }

/** The category is there already when the answer to a save was lost. */
export const createCategory =
  ({ id, nameValue, place }: Required<MenuItemUpdate>): MenuOperation =>
  (menu) => {
    if (menu.menuItems[id]) return menu
    const category = { ...stockCategoryObj, id, value: nameValue }
    const created = { ...menu, menuItems: { ...menu.menuItems, [id]: category } }
    const placed = updateItemLocation(created, id, place)
    return placed === created
      ? updateItemLocation(created, id, { parentValue: MENU_ROOT, sortAfterValue: TOP })
      : placed
  }

/** What hung in the category takes its place; without one it goes to what is hidden. */
export const removeCategoryItem =
  (id: string): MenuOperation =>
  (menu) => {
    const { [id]: category, ...menuItems } = menu.menuItems
    if (!category) return menu
    const parent = getParentOfItem(menu, id)
    const place = parent ?? (menuItems[HIDDEN] ? HIDDEN : MENU_ROOT)
    const siblings = childrenOf(menu, place)
    const lifted = (parent ? siblings : [...siblings, id]).flatMap((each) =>
      each === id ? (category.children ?? []) : each,
    )
    return withChildren({ ...menu, menuItems }, place, uniq(lifted))
  }
