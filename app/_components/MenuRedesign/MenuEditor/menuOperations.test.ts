/*
 * Runs the menu operations on one small menu and compares the lists that come out of them. Most
 * cases go through changedBy, which reports just the lists that an operation replaced, so an
 * expected empty object means that nothing moved. The last test covers cleanMenuChanges, which
 * turns a menu into what a save sends.
 */
import { expect, test } from 'vitest'
import type { MenuDocument, MenuItem } from '~/graphql/hooks/menu'
import { cleanMenuChanges } from './cleanMenuChanges'
import { applyAll, createCategory, type MenuOperation, removeCategoryItem, updateMenuItemInfo } from './menuOperations'
import { MENU_ROOT, type MenuPlace, placeOf, TOP } from './menuStructure'

const category = (id: string, ...children: string[]): MenuItem => ({
  id,
  __typename: 'Category',
  value: id,
  children,
  immutable: false,
})
const link = (id: string): MenuItem => ({ id, __typename: 'Link', value: id })
/**
 * The link x hangs in the favourites and in a, which shows that moves pass over the favourites.
 * Neither nowhere, fixed nor hiddenSection is in any list, so they have no parent.
 */
const menu: MenuDocument = {
  order: ['a', 'loose', 'b', 'zone'],
  menuItems: Object.fromEntries(
    [
      category('favoritesSection', 'x'),
      category('a', 'x', 'inner', 'y'),
      category('inner', 'z'),
      category('b', 'w'),
      category('nowhere', 'v'),
      category('hiddenSection', 'h'),
      { ...category('fixed'), immutable: true },
      { ...category('zone', 'u'), __typename: 'landingZone' as const },
      ...['x', 'y', 'z', 'w', 'v', 'h', 'u', 'loose'].map(link),
    ].map((item) => [item.id, item]),
  ),
}

/** The lists that an operation changes. */
function changedBy(operation: MenuOperation) {
  // Lists are compared by identity, which works because applyAll keeps untouched ones as the same
  // objects. A list rebuilt with equal content would show up here too.
  const { order, menuItems } = applyAll(menu, [operation])
  const lists = Object.values(menuItems).filter(({ id, children }) => children !== menu.menuItems[id]?.children)
  return {
    ...(order !== menu.order && { [MENU_ROOT]: order.join(' ') }),
    ...Object.fromEntries(lists.map(({ id, children }) => [id, children?.join(' ')])),
  }
}
const to = (parentValue: string, sortAfterValue = TOP): MenuPlace => ({ parentValue, sortAfterValue })

// The sibling is looked up after the item has left its old list. Moving x behind y in a leaves
// inner y, where y has index 1, so x goes in at 2. TOP and a sibling that has gone both give -1,
// hence index 0. Moving a into inner is refused, since the way up from inner leads through a.
test.each<[string, string, MenuPlace, object]>([
  ['goes to the top of its own list', 'y', to('a'), { a: 'y x inner' }],
  ['goes behind a sibling of its own list', 'x', to('a', 'y'), { a: 'inner y x' }],
  ['comes first where the sibling has gone', 'y', to('b', 'gone'), { a: 'x inner', b: 'y w' }],
  ['leaves its category, but not the favourites', 'x', to('b', 'w'), { a: 'inner y', b: 'w x' }],
  ['leaves a landing zone', 'u', to(MENU_ROOT, 'loose'), { [MENU_ROOT]: 'a loose u b zone', zone: '' }],
  ['comes back from nowhere', 'nowhere', to('b', 'w'), { b: 'w nowhere' }],
  ['stays without its new parent', 'y', to('gone'), {}],
  ['stays when its new parent hangs below it', 'a', to('inner'), {}],
  ['stays out of itself', 'a', to('a'), {}],
  ['that has gone stays away', 'gone', to('b'), {}],
])('an item %s', (_, id, place, lists) => {
  expect(changedBy(updateMenuItemInfo({ id, place }))).toEqual(lists)
})

test('an item’s place is where it hangs, which needn’t be anywhere', () => {
  // For nowhere the parent is an empty string, whose list is empty, so the sibling falls back to
  // TOP.
  const places = ['x', 'y', 'u', 'loose', 'nowhere'].map((id) => placeOf(menu, id))
  expect(places).toEqual([to('a'), to('a', 'inner'), to('zone'), to(MENU_ROOT, 'a'), to('')])
})

// Removing a puts x, inner and y where a stood in the order. With no parent, nowhere is first
// added behind h in the hidden list and then replaced by its v.
test.each([
  ['takes its place', 'a', { [MENU_ROOT]: 'x inner y loose b zone' }],
  ['is hidden when it hung nowhere', 'nowhere', { hiddenSection: 'h v' }],
  ['stays when the category has gone already', 'gone', {}],
])('what hung in a removed category %s', (_, id, lists) => {
  expect(changedBy(removeCategoryItem(id))).toEqual(lists)
  expect(applyAll(menu, [removeCategoryItem(id)]).menuItems).not.toHaveProperty(id)
})

// An empty name counts as a name, since just undefined means no change. The zone isn't immutable,
// yet keeps its name because it is no category.
test('only categories that may change get another name', () => {
  const named = (id: string) => applyAll(menu, [updateMenuItemInfo({ id, nameValue: '' })]).menuItems[id]?.value
  expect(['a', 'fixed', 'x', 'zone'].map(named)).toEqual(['', 'fixed', 'x', 'zone'])
})

// The place is refused as its parent is missing, so the id goes to the front of the order. The
// second run finds the id and stops, or section1 would stand there twice.
test('a new category goes to the top level when its parent has gone, and is made only once', () => {
  const create = createCategory({ id: 'section1', nameValue: 'New', place: to('gone') })
  expect(applyAll(menu, [create, create]).order).toEqual(['section1', ...menu.order])
})

test('the server gets each id once at the top, and categories alone with their lists and names', () => {
  const { order, parents, extend } = cleanMenuChanges({
    order: ['a', 'x', 'a'],
    menuItems: { a: { ...category('a', 'x'), expand: 1 }, b: { id: 'b', __typename: 'Category' }, x: link('x') },
  })
  expect({ order, parents }).toEqual({ order: ['a', 'x'], parents: { a: ['x'], b: [] } })
  expect(extend).toEqual({
    a: { title: 'a', type: 'section', expand: true },
    b: { title: '', type: 'section', expand: false },
  })
})
