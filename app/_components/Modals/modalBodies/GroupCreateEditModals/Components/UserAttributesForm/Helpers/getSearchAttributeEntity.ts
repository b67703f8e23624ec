import { isPlainObject } from 'es-toolkit'
import type { GroupRule } from '~/_components/Modals/modalBodies/GroupCreateEditModals/types'
import { nameEntries } from '~/_components/RecordForm/mergeNamedEntries'
import { nameOfRule } from './mergeRules'

interface StoredRule {
  name: string
  value: unknown
}
const isRule = (rule: unknown): rule is StoredRule => isPlainObject(rule) && typeof rule.name === 'string'

/** The stored rules of a group as they are edited; nothing where they can't be read. */
export function cleanUserAttributesOnEdit({ userAttributes }: { userAttributes: unknown }): GroupRule[] | undefined {
  const stored = userAttributes ?? []
  if (!Array.isArray(stored) || !stored.every(isRule)) return undefined
  const rules = stored.map(({ name, value }) => ({ name, value: [value].flat().join(',') }))
  return nameEntries(rules, nameOfRule)
}
