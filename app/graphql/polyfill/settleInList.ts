import type { Reference } from '@apollo/client'

/** For lists in the cache, after a change: the record stands there or it doesn't. Where it did already it keeps its place. */
export function settleInList(list: readonly Reference[], id: string, isThere: boolean) {
  const others = list.filter(({ __ref }) => __ref !== id)
  if (!isThere) return others
  return others.length < list.length ? list : [...others, { __ref: id }]
}

/** For answers that hold a list beside its cursor, after a deletion. */
export const withoutRecord =
  (list: string, id = '') =>
  (held: object | null) => {
    const entries = (held as Record<string, Reference[] | null> | null)?.[list]
    return entries ? { ...held, [list]: settleInList(entries, id, false) } : held
  }
