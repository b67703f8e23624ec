/*
 * Each case writes a menu as nested arrays, which are flattened into the order and item map that
 * fixOrderMenuItems takes; its result is folded back into nested arrays and compared with the
 * expected tree. What kind of item an id stands for follows from how the id begins, so the cases
 * need no other setup.
 */
import { installNativeShell } from 'tests/nativeShell'
import { expect, test } from 'vitest'
import type { MenuItem } from '~/graphql/hooks/menu'
import { fixOrderMenuItems } from './fixOrderMenuItems'

/** A link by its id, or a container with what it holds. The ids tell the rest: "gone" has no item. */
type Tree = string | Container
interface Container extends Array<Tree> {
  0: string
}

/**
 * A container carries its own id as its first entry, and what it holds after that.
 */
const idOf = (tree: Tree) => (typeof tree === 'string' ? tree : tree[0])
const itemsOf = (tree: Tree): MenuItem[] => {
  const id = idOf(tree)
  // The id stays in the list of its container all the same, which makes a reference to nothing.
  if (id === 'gone') return []
  if (typeof tree === 'string') return [{ id, __typename: 'Link', desktopOnly: id.startsWith('desktop') }]
  const [, ...children] = tree
  const __typename = id.startsWith('zone') ? 'landingZone' : 'Category'
  const container = { id, __typename, alwaysVisible: id.startsWith('always'), children: children.map(idOf) } as const
  return [container, ...children.flatMap(itemsOf)]
}

/** What the sidebar shows of a menu. */
function clean(menu: Tree[]) {
  // A link that stands in two places yields two equal items here, and Object.fromEntries below
  // keeps one of them.
  const items = menu.flatMap(itemsOf)
  const { order, menuItems } = fixOrderMenuItems({
    orderDirty: menu.map(idOf),
    menuItemsDirty: Object.fromEntries(items.map((item) => [item.id, item])),
  })
  const show = (id: string): Tree => {
    // Throws when a list still names an id without an item, so each case also checks that no such
    // id is left.
    const { children } = menuItems[id]!
    return children ? [id, ...children.map(show)] : id
  }
  return order.map(show)
}

/**
 * Nests from the outside in: within(2, 'a') is ['section2', ['section1', 'a']]. Depth is counted
 * from the children of the category in question: with 10 categories the link is met at depth 9 and
 * counts, with 11 at depth 10, where the search stops.
 */
const within = (categories: number, link: string): Tree =>
  categories ? [`section${categories}`, within(categories - 1, link)] : link

test.each<[string, Tree[], Tree[]]>([
  ['a landing zone makes way for its links', ['a', ['zone', 'c', 'd'], 'b'], ['a', 'c', 'd', 'b']],
  ['so do two in one category', [['section', ['zone1', 'a'], 'b', ['zone2', 'c']]], [['section', 'a', 'b', 'c']]],
  [
    'a favourite stands among the favourites alone',
    [['favoritesSection', 'a', 'b'], 'b', ['section', 'a', 'c']],
    [
      ['favoritesSection', 'a', 'b'],
      ['section', 'c'],
    ],
  ],
  [
    'a category that held favourites only goes',
    [
      ['favoritesSection', 'a'],
      ['section', 'a'],
    ],
    [['favoritesSection', 'a']],
  ],
  ['what is hidden goes', [['hiddenSection', 'a'], 'b'], ['b']],
  ['a category of empty ones goes', [['section1', ['section2'], ['section3']], 'a'], ['a']],
  ['unless it is always visible', [['alwaysSection', ['section2']]], [['alwaysSection']]],
  ['a link far down keeps its categories', [within(10, 'a')], [within(10, 'a')]],
  ['but not from any depth', [within(11, 'a'), 'b'], ['b']],
  ['a list may name what is not there', ['gone', ['section1', 'a', 'gone'], ['section2', 'gone']], [['section1', 'a']]],
])('%s', (_, menu, shown) => expect(clean(menu)).toEqual(shown))

test('links for desktops leave no trace in the phone shell', () => {
  const menu: Tree[] = ['a', 'desktopB', ['section1', 'desktopC'], ['section2', 'desktopD', 'e']]
  // Without the shell the menu comes through unchanged, so what is missing further down is missing
  // because of the shell.
  expect(clean(menu)).toEqual(menu)
  installNativeShell()
  // section1 held nothing but a desktop link, so it goes as an empty category; section2 still has
  // "e".
  expect(clean(menu)).toEqual(['a', ['section2', 'e']])
})
