/*
 * Works out a group's rules after one is added or removed, without changing the given array.
 */
import type { GroupRule } from '~/_components/Modals/modalBodies/GroupCreateEditModals/types'
import { emptyRule } from './ruleKinds'

interface AddedRule {
  prevState?: GroupRule[]
  hasAvailableAttributes?: boolean
}
/**
 * The new rule has no name yet, so a random id tells it apart. Where no field is available, the
 * given array itself comes back.
 */
export const getAddAttributeState = ({ prevState = [], hasAvailableAttributes = false }: AddedRule): GroupRule[] =>
  hasAvailableAttributes ? [...prevState, { id: crypto.randomUUID(), ...emptyRule('profile') }] : prevState

export const getRemoveAttributeState = ({ prevState, id }: { prevState: GroupRule[]; id: string }) =>
  prevState.filter((rule) => rule.id !== id)
