import { isEqual, uniq } from 'es-toolkit'
import { type Merge, type RecordRules, takeOverChanges } from './takeOverChanges'

type NameOf<Entry> = (entry: Entry) => string

/** For entries that the server doesn't number: each goes by what it is about, and by its place among those about the same. */
export function nameEntries<Entry extends object>(entries: readonly Entry[], nameOf: NameOf<Entry>) {
  const counts = new Map<string, number>()
  return entries.map((entry) => {
    const name = nameOf(entry)
    const count = (counts.get(name) ?? 0) + 1
    counts.set(name, count)
    return { ...entry, id: count > 1 ? `${name} (${count})` : name }
  })
}

/** Merges a list of such entries, each key by key. What either side has removed stays gone; new ones come last. */
export const mergeNamedEntries =
  <Entry extends { id: string }>(nameOf: NameOf<Entry>, rules?: RecordRules<Entry>): Merge<Entry[]> =>
  (written, before, now) => {
    if (isEqual(now, before)) return written // under other ids its fields would be drawn anew, without the focus
    const [mine, start, theirs] = [written, before, now].map(
      (entries) => new Map(nameEntries(entries, nameOf).map((entry) => [entry.id, entry])),
    )
    return uniq([...theirs!.keys(), ...mine!.keys()]).flatMap((id) => {
      const [own, from, other] = [mine!.get(id), start!.get(id), theirs!.get(id)]
      if (own && other) return takeOverChanges(own, from ?? ({} as Entry), other, rules).values
      return from ? [] : (own ?? other)!
    })
  }
