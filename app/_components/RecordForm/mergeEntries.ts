import { pullAt } from 'es-toolkit'
import { takeOverChanges } from './takeOverChanges'

interface Entry {
  /** The server's number, or a text for an entry that it doesn't know yet. */
  id: number | string
}

const isStored = ({ id }: Entry) => typeof id === 'number'
const find = <Item extends Entry>(entries: Item[], id: Item['id']) => entries.find((entry) => entry.id === id)

/**
 * Merges a list whose entries the server numbers, entry by entry and key by key. New ones stand first; a stored one that is
 * gone there stays gone.
 *
 * A new entry that was sent comes back under a number, or is found under it later when the answer got lost: `isSameContent`
 * tells that it is the same one, or it would be made again.
 */
export const mergeEntries =
  <Item extends Entry>(isSameContent: (one: Item, other: Item) => boolean) =>
  (written: Item[], before: Item[], now: Item[]): Item[] => {
    const newcomers = now.filter(({ id }) => !find(before, id))
    const mine = new Map(written.filter(isStored).map((entry) => [entry.id, { entry, start: find(before, entry.id) }]))
    const added = written.filter((entry) => {
      if (isStored(entry)) return false
      const sent = find(before, entry.id)
      const index = newcomers.findIndex((newcomer) => isSameContent(newcomer, sent ?? entry))
      const [stored] = index < 0 ? [] : pullAt(newcomers, [index])
      if (stored)
        mine.set(stored.id, { entry: { ...entry, id: stored.id }, start: { ...(sent ?? entry), id: stored.id } })
      return !stored && !sent
    })
    const stored = now.map((entry) => {
      const { entry: own, start } = mine.get(entry.id) ?? {}
      return own ? takeOverChanges(own, start ?? own, entry).values : entry
    })
    return [...added, ...stored]
  }
