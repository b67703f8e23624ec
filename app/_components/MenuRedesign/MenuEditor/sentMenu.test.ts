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
const after = applyAll(before, [
  updateMenuItemInfo({ id: 'x', place: toB }),
  createCategory({ id: 'section1', nameValue: 'New', place: toB }),
  removeCategoryItem('c'),
])

/** Somebody else adds a link to another category. */
const changedByOthers = ({ order, menuItems }: MenuDocument): MenuDocument => ({
  order,
  menuItems: { ...menuItems, ...Object.fromEntries([category('d', 'chat'), link('chat')]) },
})

test('a save has arrived where its changes are, whatever others have done since', () => {
  const answer = structuredClone(after)
  const menus = [answer, changedByOthers(answer), before, changedByOthers(before)]
  expect(menus.map((menu) => hasArrived(menu, { before, after }))).toEqual([true, true, false, false])

  const renamed = applyAll(before, [updateMenuItemInfo({ id: 'b', nameValue: 'New' })])
  expect([renamed, before].map((menu) => hasArrived(menu, { before, after: renamed }))).toEqual([true, false])
})
