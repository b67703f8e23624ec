import { difference, uniq } from 'es-toolkit'
import type { GroupRule } from '~/_components/Modals/modalBodies/GroupCreateEditModals/types'
import { mergeEntries } from '~/_components/RecordForm/mergeEntries'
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
  if (now === before) return written
  const [mine, start, theirs] = [written.split(','), before.split(','), now.split(',')]
  const removed = difference(start, mine)
  const added = difference(mine, [...start, ...theirs])
  return [...difference(theirs, removed), ...added].join(',')
}

interface NumberedRule extends Omit<GroupRule, 'id'> {
  id: number | string
  ownId: string
}
const merge = mergeEntries<NumberedRule>(() => false, { merge: { value: mergeValues } })

/** Keeps what two people do to one group at the same time, be it to different rules or to the values of one. */
export const mergeRules: Merge<GroupRule[]> = (written, before, now) => {
  const known = uniq([...keysOf(before), ...keysOf(now)])
  const number = (rules: GroupRule[]) => {
    const keys = keysOf(rules)
    return rules.map(({ id, ...rule }, at) => {
      const place = known.indexOf(keys[at]!)
      return { ...rule, ownId: id, id: place < 0 ? keys[at]! : place }
    })
  }
  return merge(number(written), number(before), number(now)).map(({ id, ownId, ...rule }) => {
    if (typeof id === 'number') return { ...rule, id: known[id]! }
    return { ...rule, id: known.includes(ownId) ? crypto.randomUUID() : ownId }
  })
}
