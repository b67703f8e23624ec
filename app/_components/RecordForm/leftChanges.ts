import { areRecords, copy, groupKeys, isSame, type RecordRules, rulesWithin } from './takeOverChanges'

/** What doesn't come along to the next sign-in: parts of what was entered, or the answer to a record's creation. */
export type MissingPart = 'files' | 'secrets' | 'unreadable' | 'answer'

/** What a member had changed when the session ended. */
export interface LeftChanges<Values extends object> {
  /** The keys that were changed, without what can't wait in the browser. */
  written: Partial<Values>
  /** What they were before. */
  before: Partial<Values>
  missing: MissingPart[]
}

const hasFile = (value: unknown): boolean =>
  value instanceof Blob || (typeof value === 'object' && !!value && Object.values(value).some(hasFile))

export function packChanges<Values extends object>(
  written: Values,
  before: Values,
  rules: RecordRules<Values> = {},
  isWithin = false,
): LeftChanges<Values> {
  const left = { written: {} as Values, before: {} as Values, missing: [] as MissingPart[] }
  for (const keys of groupKeys(rules, written, before)) {
    const isUnchanged = isSame(keys, written, before)
    // a record within stays whole: others may have removed theirs meanwhile
    if (isUnchanged && !isWithin) continue
    const key = keys[0]!
    const inner = rules.merge?.[key] ? undefined : rulesWithin(rules, key)
    const versions = [written[key], before[key]]
    const isSecret = keys.some((each) => rules.isSecret?.(each))
    if (isSecret || keys.some((each) => hasFile(written[each]))) {
      if (!isUnchanged) left.missing.push(isSecret ? 'secrets' : 'files')
    } else if (inner && areRecords(versions)) {
      const within = packChanges(versions[0]!, versions[1]!, inner, true)
      left.written[key] = within.written as Values[keyof Values]
      left.before[key] = within.before as Values[keyof Values]
      left.missing.push(...within.missing)
    } else {
      copy(keys, written, left.written)
      copy(keys, before, left.before)
    }
  }
  return left
}
