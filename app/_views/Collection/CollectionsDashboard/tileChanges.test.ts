/*
 * Covers how a menu link becomes a tile, how hiding folders for one room or all rooms keeps the
 * overall flag in step, and how tile edits by two administrators merge. A compact text notation
 * stands for lists of tiles: `read` expands it for inputs and expected results alike, and
 * `configOf` places it in an otherwise empty config.
 */
import { expect, test } from 'vitest'
import { takeOverChanges } from '~/_components/RecordForm/takeOverChanges'
import { collectionRules, type Tile, toCollectionValues } from './collectionValues'
import { hideAllFolders, hideFolders, isOffered, toTile } from './tileChanges'

/** "l1 l2- pl3": two rooms, of which the second one hides its folders, and a link. */
const read = (text: string): Tile[] =>
  text
    .split(' ')
    .filter(Boolean)
    .map((word) => {
      // "l2-" becomes a room with id "l2" and hidden folders, "l1" a room that shows them, and
      // "pl3" a link with null. An empty text gives an empty list, as the filter drops the one
      // empty word that `split` leaves.
      const id = word.replace('-', '')
      const isLink = id.startsWith('pl')
      return { id, type: isLink ? 'link' : 'room', hideFolders: isLink ? null : word.endsWith('-') }
    })
const configOf = (text: string, globalHideFolders = false) => ({
  ...toCollectionValues({}).config,
  globalHideFolders,
  items: read(text),
})

// The config has no tiles here, so `toTile` must build one. "/loops/7" becomes a room because it
// contains "loop", and a missing address counts as empty text, which contains no room word.
test.each([
  ['/rooms/7', true, 'room', true],
  ['/rooms/7', false, 'room', false],
  ['/loops/7', false, 'room', false],
  ['/calendar', true, 'link', null],
  [undefined, true, 'link', null],
])('a link to %s, with all folders hidden: %s, becomes a %s', (href, isHidden, type, hideFolders) => {
  const link = { id: 'l7', __typename: 'Link' as const, href }
  expect(toTile(link, configOf('', isHidden))).toEqual({ id: 'l7', type, hideFolders })
})

// `toBe` asks for the very same object: "l2" stays a room with hidden folders although "/calendar"
// would make a new tile a link. A link without a form type is offered, because the empty default
// isn't among the ignored kinds.
test('a tile that is there stays as it is, and not every link of the menu can be one', () => {
  const link = { id: 'l2', __typename: 'Link' as const, href: '/calendar' }
  const config = configOf('l1 l2-')
  expect(toTile(link, config)).toBe(config.items[1])
  const kinds = ['room', 'plugin', 'default', 'collection', 'chat', undefined]
  expect(kinds.filter((linkFormType) => isOffered({ ...link, linkFormType }))).toEqual(['room', 'plugin', undefined])
})

// Hiding "l1" in "l1 pl3 l2-" leaves no room open, so the overall flag turns true; the null of
// "pl3" doesn't count against it. Showing a single room turns the flag false.
test.each<[string, string, boolean, string, boolean, string, boolean]>([
  ['hiding those of all rooms leaves links alone', 'l1 pl3 l2', false, 'all', true, 'l1- pl3 l2-', true],
  ['showing those of all rooms', 'l1- l2-', true, 'all', false, 'l1 l2', false],
  ['hiding those of one room among others', 'l1 pl3 l2', false, 'l1', true, 'l1- pl3 l2', false],
  ['hiding those of the last room', 'l1 pl3 l2-', false, 'l1', true, 'l1- pl3 l2-', true],
  ['showing those of one room', 'l1- pl3 l2-', true, 'l2', false, 'l1- pl3 l2', false],
])('folders: %s', (_, before, wasForAll, which, isHidden, after, isForAll) => {
  const config = configOf(before, wasForAll)
  const change = which === 'all' ? hideAllFolders(config, isHidden) : hideFolders(config, which, isHidden)
  expect(change).toEqual({ items: read(after), globalHideFolders: isForAll })
})

// The columns are the common start, the edit made here, the server's present state and the merged
// result; `takeOverChanges` takes the edit before the start. When both sides add "l4", it appears
// once, with the folder setting chosen here.
test.each([
  ['sorted here, added there', 'l1 l2 pl3', 'pl3 l1 l2', 'l1 l2 l4 pl3', 'pl3 l1 l2 l4'],
  ['taken out here, sorted there', 'l1 l2 pl3', 'l1 pl3', 'pl3 l2 l1', 'pl3 l1'],
  ['added here, taken out there', 'l1 l2 pl3', 'l1 l2 pl3 l4', 'l1 pl3', 'l1 pl3 l4'],
  ['the same added by both', 'l1', 'l1 l4-', 'l1 l4', 'l1 l4-'],
  ['folders hidden here, others there', 'l1 l2', 'l1- l2', 'l1 l2-', 'l1- l2-'],
])('tiles of two administrators: %s', (_, before, written, now, expected) => {
  const valuesOf = (text: string) => ({ ...toCollectionValues({}), config: configOf(text) })
  const { values } = takeOverChanges(valuesOf(written), valuesOf(before), valuesOf(now), collectionRules)
  expect(values.config.items).toEqual(read(expected))
})
