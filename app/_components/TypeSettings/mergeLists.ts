import { differenceWith, isEqual } from 'es-toolkit'

/** For lists among the settings: what either side has added or removed counts. A type may have another value there. */
export function mergeLists(written: unknown, before: unknown = [], now: unknown = []) {
  if (!Array.isArray(written) || !Array.isArray(before) || !Array.isArray(now)) return written
  const removed = differenceWith(before, now, isEqual)
  const added = differenceWith(now, [...before, ...written], isEqual)
  return [...differenceWith(written, removed, isEqual), ...added]
}
