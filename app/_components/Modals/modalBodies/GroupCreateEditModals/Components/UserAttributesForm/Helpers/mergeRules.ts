import { difference, uniq } from 'es-toolkit'
import type { GroupRule } from '~/_components/Modals/modalBodies/GroupCreateEditModals/types'
import type { Merge } from '~/_components/RecordForm/takeOverChanges'
import { radioDefaultStateMap } from './ruleKinds'

/**
 * The server doesn't number its rules. There is one for each field of the profile, whatever its values, and one for each
 * event and course. Where there are more, their order tells them apart.
 */
export function keysOf(rules: Pick<GroupRule, 'name' | 'value'>[]) {
  const keys = rules.map(({ name, value }) => (radioDefaultStateMap.includes(name) ? `${name} ${value}` : name))
  return keys.map((key, at) => {
    const before = keys.slice(0, at).filter((each) => each === key).length
    return before ? `${key} (${before + 1})` : key
  })
}

const mergeValues: Merge<string> = (written, before, now) => {
  if (now === before || now === written) return written
  const [mine, start, theirs] = [written, before, now].map((value) => value.split(',').map((each) => each.trim()))
  const kept = difference(theirs!, difference(start!, mine!))
  return uniq([...kept, ...difference(mine!, start!)]).join(',')
}

/**
 * Keeps what two people do to one group at the same time, be it to different rules or to the values of one. Where together
 * they have removed everything, it stays as written here: without rules or values a group would lose its members.
 */
export const mergeRules: Merge<GroupRule[]> = (written, before, now) => {
  const [mine, start, theirs] = [written, before, now].map((rules) => {
    const keys = keysOf(rules)
    return new Map(rules.map((rule, at) => [keys[at]!, rule]))
  })
  const merged = uniq([...theirs!.keys(), ...mine!.keys()]).flatMap((id) => {
    const [own, from, other] = [mine!.get(id), start!.get(id), theirs!.get(id)]
    if (own && other) return { ...own, id, value: mergeValues(own.value, from?.value ?? '', other.value) || own.value }
    return from ? [] : { ...(own ?? other)!, id }
  })
  return merged.length ? merged : written
}
