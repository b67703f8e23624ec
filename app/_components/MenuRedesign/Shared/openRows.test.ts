/*
 * Checks which rows `openRows` makes of a small tree, in which order and at which depth. Each case
 * gives the top level and the states chosen by hand; the rows are compared as ids with one dash
 * per level.
 */
import { expect, test } from 'vitest'
import { openRows, type TreeItem } from './openRows'

/**
 * Holds the awkward cases: "rooms" names "kitchen" twice and "gone", which has no entry, while
 * "rooms" and "ships" contain each other.
 */
const items: Record<string, TreeItem> = Object.fromEntries(
  [
    { id: 'rooms', children: ['kitchen', 'ships', 'gone', 'kitchen'] },
    { id: 'ships', children: ['polaris', 'rooms'], expand: 1 as const },
    { id: 'closed', children: ['kitchen'], expand: 0 as const },
    { id: 'kitchen' },
    { id: 'polaris' },
  ].map((item) => [item.id, item]),
)

test.each<[name: string, top: string[], open: Record<string, boolean>, rows: string[]]>([
  ['children follow their parent', ['rooms', 'polaris'], {}, ['rooms', '-kitchen', '-ships', '--polaris', 'polaris']],
  ['items say whether they start open', ['closed', 'polaris'], {}, ['closed', 'polaris']],
  ['what the member chose wins', ['closed', 'ships'], { closed: true, ships: false }, ['closed', '-kitchen', 'ships']],
  ['an item within itself ends there', ['ships'], {}, ['ships', '-polaris', '-rooms', '--kitchen']],
  ['items that are not there have no row', ['gone', 'kitchen'], {}, ['kitchen']],
])('%s', (_, children, open, expected) => {
  const rows = openRows({ id: 'root', children }, items, new Map(Object.entries(open)))
  expect(rows.map(({ item, level }) => '-'.repeat(level) + item.id)).toEqual(expected)
  // An item may have several rows, but no two share a key: "polaris" gives "rooms/ships/polaris"
  // and "polaris" in the first case.
  expect(new Set(rows.map(({ key }) => key)).size).toBe(rows.length)
})
