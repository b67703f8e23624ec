import { differenceBy } from 'es-toolkit'
import { takeOverChanges } from './takeOverChanges'

interface Entry {
  id: number | string
}

const idOf = ({ id }: Entry) => id
const find = <Item extends Entry>(entries: Item[], id: Item['id']) => entries.find((entry) => entry.id === id)

/**
 * For a list that is sent whole, and whose entries have their ids before it is stored, such as uploaded files: what others
 * have added, removed and changed meanwhile is added, removed and changed here, too.
 */
export function mergeKnownEntries<Item extends Entry>(written: Item[], before: Item[], now: Item[]): Item[] {
  const left = differenceBy(written, differenceBy(before, now, idOf), idOf)
  const theirs = differenceBy(now, [...before, ...written], idOf)
  const takeOver = (own: Item) => {
    const [from, stored] = [find(before, own.id), find(now, own.id)]
    return from && stored ? takeOverChanges(own, from, stored).values : own
  }
  return [...left.map(takeOver), ...theirs]
}
