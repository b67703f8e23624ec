import { differenceWith, isEqual } from 'es-toolkit'

/** Servers hold an empty list as null or "", too, and one with a single entry as that. */
const toList = (value: unknown) => [value || []].flat()

/** For lists among the settings: what either side has added or removed counts. A type may have another value there. */
export function mergeLists(written: unknown, before: unknown, now: unknown) {
  if (!Array.isArray(written)) return written
  const removed = differenceWith(toList(before), toList(now), isEqual)
  const added = differenceWith(toList(now), [...toList(before), ...written], isEqual)
  return [...differenceWith(written, removed, isEqual), ...added]
}
