import { uniq } from 'es-toolkit/array'
import { HIDDEN, type MenuDocument, type MenuItem } from '~/graphql/hooks/menu'
import { childrenOf, getParentOfItem, isCategory, MENU_ROOT, type MenuPlace } from './menuStructure'

/** What was changed in a dialog. Others may change the same menu meanwhile: all else is as it is by then. */
export interface MenuItemUpdate {
  id: string
  nameValue?: string
  place?: MenuPlace
}

/** Makes one change in the menu as it finds it: by putting other lists and records in place of those there. */
export type MenuOperation = (draft: MenuDocument) => void

/** The menu after some changes. What they don't touch is the same object as before. */
export function applyAll({ order, menuItems }: MenuDocument, operations: MenuOperation[]): MenuDocument {
  const draft = { order, menuItems: { ...menuItems } } // one copy for all: there may be thousands of items
  for (const operation of operations) operation(draft)
  return draft
}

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
  if (!menu.menuItems[id]?.children) return false
  const above = new Set<string>()
  for (let at: string | undefined = parent; at && !above.has(at); at = getParentOfItem(menu, at)) above.add(at)
  return above.has(id)
}

function setChildren(draft: MenuDocument, parent: string, children: string[]) {
  if (parent === MENU_ROOT) draft.order = children
  else draft.menuItems[parent] = { ...draft.menuItems[parent]!, children }
}

/** Tells whether the item could go there. */
function updateItemLocation(draft: MenuDocument, id: string, { parentValue, sortAfterValue }: MenuPlace) {
  const canTakeIt = parentValue === MENU_ROOT || isCategory(draft.menuItems[parentValue])
  if (!canTakeIt || isWithin(draft, id, parentValue)) return false
  const childrenBeside = (parent: string) => childrenOf(draft, parent).filter((each) => each !== id)
  const from = getParentOfItem(draft, id)
  if (from) setChildren(draft, from, childrenBeside(from))
  const siblings = childrenBeside(parentValue)
  setChildren(draft, parentValue, siblings.toSpliced(siblings.indexOf(sortAfterValue) + 1, 0, id))
  return true
}

/** Renames or moves an item; one that has gone meanwhile stays away. */
export const updateMenuItemInfo =
  ({ id, nameValue, place }: MenuItemUpdate): MenuOperation =>
  (draft) => {
    const item = draft.menuItems[id]
    if (!item) return
    if (nameValue !== undefined && isRenamable(item)) draft.menuItems[id] = { ...item, value: nameValue }
    if (place) updateItemLocation(draft, id, place)
  }

/** The category is there already when the answer to a save was lost. */
export const createCategory =
  ({ id, nameValue, place }: Required<MenuItemUpdate>): MenuOperation =>
  (draft) => {
    if (draft.menuItems[id]) return
    draft.menuItems[id] = { ...stockCategoryObj, id, value: nameValue }
    if (!updateItemLocation(draft, id, place)) draft.order = [id, ...draft.order]
  }

/** What hung in the category takes its place; without one it goes to what is hidden. */
export const removeCategoryItem =
  (id: string): MenuOperation =>
  (draft) => {
    const category = draft.menuItems[id]
    if (!category) return
    const parent = getParentOfItem(draft, id)
    delete draft.menuItems[id]
    const place = parent ?? (draft.menuItems[HIDDEN] ? HIDDEN : MENU_ROOT)
    const siblings = childrenOf(draft, place)
    const lifted = (parent ? siblings : [...siblings, id]).flatMap((each) =>
      each === id ? (category.children ?? []) : each,
    )
    setChildren(draft, place, uniq(lifted))
  }

/** A change by hand, as JSON keeps it. */
export type MenuStep = { update: MenuItemUpdate } | { create: Required<MenuItemUpdate> } | { remove: string }

const toOperation = (step: MenuStep): MenuOperation => {
  if ('update' in step) return updateMenuItemInfo(step.update)
  return 'create' in step ? createCategory(step.create) : removeCategoryItem(step.remove)
}

/** The menu after these steps. */
export const follow = (menu: MenuDocument, steps: MenuStep[]) => applyAll(menu, steps.map(toOperation))
