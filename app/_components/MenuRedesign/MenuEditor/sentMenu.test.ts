import { expect, test } from 'vitest'
import type { MenuDocument, MenuItem } from '~/graphql/hooks/menu'
import { applyAll, createCategory, removeCategoryItem, updateMenuItemInfo } from './menuOperations'
import { TOP } from './menuStructure'
import { hasArrived } from './sentMenu'

const category = (id: string, ...children: string[]): [string, MenuItem] => [
  id,
  { id, __typename: 'Category', value: id, children, immutable: false },
]
const link = (id: string): [string, MenuItem] => [id, { id, __typename: 'Link', value: id }]
const before: MenuDocument = {
  order: ['a', 'b', 'c'],
  menuItems: Object.fromEntries([
    category('a', 'x', 'y'),
    category('b'),
    category('c', 'z'),
    ...['x', 'y', 'z'].map(link),
  ]),
}
const toB = { parentValue: 'b', sortAfterValue: TOP }
const after = applyAll(before, [
  updateMenuItemInfo({ id: 'x', place: toB }),
  createCategory({ id: 'section1', nameValue: 'New', place: toB }),
  removeCategoryItem('c'),
])

/** Others rename a category that the save has changed, add a link to it, and take another one away. */
const changedByOthers = ({ order, menuItems: { y: _, ...menuItems } }: MenuDocument): MenuDocument => ({
  order,
  menuItems: {
    ...menuItems,
    ...Object.fromEntries([link('chat')]),
    a: { ...menuItems.a!, value: 'Others', children: ['chat', ...menuItems.a!.children!.filter((id) => id !== 'y')] },
  },
})

test('a save has arrived where its changes are, whatever others have done since', () => {
  const answer = structuredClone(after)
  const menus = [answer, changedByOthers(answer), before, changedByOthers(before)]
  expect(menus.map((menu) => hasArrived(menu, { before, after }))).toEqual([true, true, false, false])

  const renamed = applyAll(before, [updateMenuItemInfo({ id: 'b', nameValue: 'New' })])
  expect([renamed, before].map((menu) => hasArrived(menu, { before, after: renamed }))).toEqual([true, false])
})
