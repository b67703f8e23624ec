import { difference, uniq } from 'es-toolkit'
import type { GroupRule } from '~/_components/Modals/modalBodies/GroupCreateEditModals/types'
import { mergeNamedEntries } from '~/_components/RecordForm/mergeNamedEntries'
import type { Merge } from '~/_components/RecordForm/takeOverChanges'
import { radioDefaultStateMap } from './ruleKinds'

/** There is one rule for each field of the profile, whatever its values, and one for each event and course. */
export const nameOfRule = ({ name, value }: Pick<GroupRule, 'name' | 'value'>) =>
  radioDefaultStateMap.includes(name) ? `${name} ${value}` : name

const mergeValues: Merge<string> = (written, before = '', now) => {
  if (now === before || now === written) return written
  const [mine, start, theirs] = [written, before, now].map((value) => value.split(',').map((each) => each.trim()))
  const kept = difference(theirs!, difference(start!, mine!))
  return uniq([...kept, ...difference(mine!, start!)]).join(',') || written
}
const merge = mergeNamedEntries<GroupRule>(nameOfRule, { merge: { value: mergeValues } })

/**
 * Keeps what two people do to one group at the same time, be it to different rules or to the values of one. Where together
 * they have removed everything, it stays as written here: without rules or values a group would lose its members.
 */
export const mergeRules: Merge<GroupRule[]> = (written, before, now) => {
  const merged = merge(written, before, now)
  return merged.length ? merged : written
}
