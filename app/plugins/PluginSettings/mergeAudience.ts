import { differenceWith } from 'es-toolkit'
import { type Merge, takeOverChanges } from '~/_components/RecordForm/takeOverChanges'
import type { AudienceEntry, AudienceRules } from './pluginValues'

/** Names don't count: they may have changed. */
const without = (entries: AudienceEntry[], others: AudienceEntry[]) =>
  differenceWith(entries, others, (one, other) => one.type === other.type && `${one.id}` === `${other.id}`)

const mergeEntries: Merge<AudienceEntry[]> = (written, before, now) => {
  const removed = without(before, written)
  const added = without(written, before)
  return [...without(now, removed), ...without(added, now)]
}

const rules = { merge: { includeUserGroupIds: mergeEntries, excludeUserGroupIds: mergeEntries } }

/** Whom colleagues have added or excepted meanwhile stays so. Any other audience is chosen as a whole. */
export const mergeAudience: Merge<AudienceRules> = (written, before, now) =>
  written.security === 'custom' && now.security === 'custom'
    ? takeOverChanges(written, before, now, rules).values
    : written
