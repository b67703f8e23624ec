/*
 * Checks which stored tiles a member gets to see and which of them list folders, once with folders
 * allowed and once with all hidden.
 */
import { expect, test } from 'vitest'
import type { MenuItem } from '~/graphql/hooks/menu'
import { tilesOf } from './collectionTiles'

const link = (id: string): MenuItem => ({ id, __typename: 'Link' })
const menuItems = { l5: link('l5'), l6: link('l6'), pl7: link('pl7'), b2: link('b2') }
/**
 * "l99" has no link in the menu and drops out, while the others keep their order. "b2" stays a
 * link though its folders aren't hidden, because its id isn't an "l" followed by digits.
 */
const items = [
  { id: 'pl7', hideFolders: null },
  { id: 'l5' },
  { id: 'l99' },
  { id: 'l6', hideFolders: true },
  { id: 'b2', hideFolders: false },
]

test.each([
  [false, 'room'],
  [true, 'link'],
])('only rooms of the member’s menu list folders, unless they are hidden (all: %s)', (globalHideFolders, ofRoom) => {
  const tiles = tilesOf({ items, globalHideFolders }, menuItems)
  expect(tiles.map(({ id, linkType }) => [id, linkType])).toEqual([
    ['pl7', 'link'],
    ['l5', ofRoom],
    ['l6', 'link'],
    ['b2', 'link'],
  ])
})
