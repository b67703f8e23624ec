import type { TreeRow } from './openRows'

type Row = Pick<TreeRow<unknown>, 'key' | 'level' | 'isOpen'>

/** Where the row stands that the member has just opened, and the last of those within it. */
export function placesOpened(oldRows: Row[], rows: Row[]) {
  const closed = new Set(oldRows.filter(({ isOpen }) => !isOpen).map(({ key }) => key))
  const first = rows.findIndex(({ key, isOpen }) => isOpen && closed.has(key))
  if (first < 0) return undefined
  const next = rows.findIndex(({ level }, place) => place > first && level <= rows[first]!.level)
  return { first, last: (next < 0 ? rows.length : next) - 1 }
}
