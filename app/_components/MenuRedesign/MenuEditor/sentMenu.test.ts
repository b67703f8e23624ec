/*
 * Checks how hasArrived tells whether a save is already in a menu. Each test builds the menu
 * before and after some operations, then asks about menus that do or don't have those changes.
 * Others' additions must not hide a save that arrived, nor make one seem to have arrived.
 */
import { mapValues } from 'es-toolkit'
import { expect, test } from 'vitest'
import type { MenuDocument, MenuItem } from '~/graphql/hooks/menu'
import { cleanMenuChanges } from './cleanMenuChanges'
import { applyAll, createCategory, removeCategoryItem, updateMenuItemInfo } from './menuOperations'
import { MENU_ROOT, TOP } from './menuStructure'
import { hasArrived } from './sentMenu'

const category = (id: string, ...children: string[]): [string, MenuItem] => [
  id,
  { id, __typename: 'Category', value: id, children, immutable: false },
]
const link = (id: string): [string, MenuItem] => [id, { id, __typename: 'Link', value: id }]
const before: MenuDocument = {
  order: ['a', 'b', 'c', 'd'],
  menuItems: Object.fromEntries([
    category('a', 'x', 'y'),
    category('b'),
    category('c', 'z'),
    category('d'),
    ...['x', 'y', 'z'].map(link),
  ]),
}
const toB = { parentValue: 'b', sortAfterValue: TOP }
/**
 * The steps build on each other: x goes first into b, then section1 goes in before it, and
 * removing c lifts z to the top level. That leaves the order a b z d, with y in a and section1 x
 * in b.
 */
const after = applyAll(before, [
  updateMenuItemInfo({ id: 'x', place: toB }),
  createCategory({ id: 'section1', nameValue: 'New', place: toB }),
  removeCategoryItem('c'),
])

/** Somebody else puts links into two categories, and a category at the top. */
const changedByOthers = ({ order, menuItems }: MenuDocument): MenuDocument => ({
  order: ['e', ...order],
  menuItems: {
    ...menuItems,
    ...Object.fromEntries([category('d', 'chat'), category('e'), link('chat')]),
    b: { ...menuItems.b!, children: [...menuItems.b!.children!, 'chat'] },
  },
})

test('a save has arrived where its changes are, whatever others have done since', () => {
  // A clone shares no objects with after, so a match has to come from the content.
  const answer = structuredClone(after)
  const menus = [answer, changedByOthers(answer), before, changedByOthers(before)]
  expect(menus.map((menu) => hasArrived(menu, { before, after }))).toEqual([true, true, false, false])

  // A new name changes no list, so here the titles alone decide.
  const renamed = applyAll(before, [updateMenuItemInfo({ id: 'b', nameValue: 'New' })])
  expect([renamed, before].map((menu) => hasArrived(menu, { before, after: renamed }))).toEqual([true, false])
})

// The save drops the second a from the order, the zone's own list and the missing name and
// children of b. None of these may count as a difference.
test('a menu comes back without what a save leaves out', () => {
  const held: MenuDocument = {
    order: ['a', 'b', 'zone', 'a'],
    menuItems: {
      ...before.menuItems,
      b: { id: 'b', __typename: 'Category', immutable: false },
      zone: { id: 'zone', __typename: 'landingZone', children: ['z', 'x'] },
    },
  }
  // The blank name of a comes back trimmed to an empty string, and matches because hasArrived
  // trims both sides. Moving b to the front makes the order b a zone, which the held menu lacks.
  const sent = applyAll(held, [
    updateMenuItemInfo({ id: 'z', place: toB }),
    updateMenuItemInfo({ id: 'b', place: { parentValue: MENU_ROOT, sortAfterValue: TOP } }),
    updateMenuItemInfo({ id: 'a', nameValue: ' ' }),
  ])
  const { order, parents, extend } = cleanMenuChanges(sent)
  const answer: MenuDocument = {
    order,
    menuItems: {
      ...held.menuItems,
      ...mapValues(parents, (children, id) => ({ ...held.menuItems[id]!, children, value: extend[id]!.title.trim() })),
    },
  }
  expect([answer, held].map((menu) => hasArrived(menu, { before: held, after: sent }))).toEqual([true, false])
})
