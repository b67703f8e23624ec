import { isEqual, pullAt } from 'es-toolkit'
import { type RecordRules, takeOverChanges } from './takeOverChanges'

interface Entry {
  /** The server's number, or a text for an entry that it doesn't know yet. */
  id: number | string
}

const isStored = ({ id }: Entry) => typeof id === 'number'
const find = <Item extends Entry>(entries: Item[], id?: Item['id']) => entries.find((entry) => entry.id === id)
const isInOrder = (one: Entry[], other: Entry[]) => {
  const idsWithin = (entries: Entry[], others: Entry[]) => entries.flatMap(({ id }) => (find(others, id) ? id : []))
  return isEqual(idsWithin(one, other), idsWithin(other, one))
}

/** The entries in their order; what only `others` have stands behind the same one as there. */
function weave<Item extends Entry>(entries: Item[], others: Item[]) {
  const all = [...entries]
  others.forEach((entry, at) => {
    if (!find(all, entry.id)) all.splice(all.findIndex(({ id }) => id === others[at - 1]?.id) + 1, 0, entry)
  })
  return all
}

/**
 * Merges a list whose entries the server numbers, entry by entry and key by key. What either side has removed stays gone.
 * The order is the server's, unless it was changed here.
 *
 * A new entry that was sent comes back under a number, or is found under it later when the answer got lost: `isSameContent`
 * tells that it is the same one, or it would be made again.
 */
export const mergeEntries =
  <Item extends Entry>(isSameContent: (one: Item, other: Item) => boolean, rules?: RecordRules<Item>) =>
  (written: Item[], before: Item[], now: Item[]): Item[] => {
    const newcomers = now.filter(({ id }) => !find(before, id))
    const numbers = new Map<Item['id'], Item['id']>()
    for (const entry of [...before, ...written]) {
      if (isStored(entry) || numbers.has(entry.id)) continue
      const index = newcomers.findIndex((newcomer) => isSameContent(newcomer, entry))
      if (index >= 0) numbers.set(entry.id, pullAt(newcomers, [index])[0]!.id)
    }
    const withNumber = (entry: Item) => ({ ...entry, id: numbers.get(entry.id) ?? entry.id })
    const own = written.map(withNumber)
    const start = before.map(withNumber)

    const mine = own.flatMap((entry) => {
      const from = find(start, entry.id)
      const stored = find(now, entry.id)
      if (!stored) return from || isStored(entry) ? [] : entry
      return takeOverChanges(from ? entry : { ...stored, ...entry }, from ?? stored, stored, rules).values
    })
    const theirs = now.flatMap((entry) => find(mine, entry.id) ?? (find(start, entry.id) ? [] : entry))
    return isInOrder(own, start) ? weave(theirs, mine) : weave(mine, theirs)
  }
