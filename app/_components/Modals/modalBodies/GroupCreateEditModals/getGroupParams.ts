/*
 * Turns the dialog's state into the input for the server, and counts the accepted values in such
 * an input. Fields of another type may still be filled in the state; they are dropped here.
 */
import { sumBy } from 'es-toolkit'
import type { CreateGroupInput } from '~/graphql/gql/generated'
import { UserAttributeSource } from '~/types/typesIndex'
import { type GroupModalState, type GroupRule, SyncGroupType } from './types'

/**
 * Leaves out the id, which only this client knows.
 */
const cleanUserAttributes = (rules: GroupRule[]) => rules.map(({ name, value }) => ({ name, value }))

/** What the server gets of a group: only what belongs to its type. */
export function getGroupParams({ type, name, userAttributes, ...sync }: GroupModalState): CreateGroupInput {
  if (type === UserAttributeSource.userAttributes)
    return { type, name, userAttributes: cleanUserAttributes(userAttributes) }
  if (type !== UserAttributeSource.sync) return { type, name }
  const { externalIdentifier: groupDN, syncGroupType, syncSettingId } = sync
  return { type, name, sync: { groupDN, isOUGroup: syncGroupType === SyncGroupType.ou, syncSettingId } }
}

/**
 * "Cook,Pilot" counts as 2; an empty text still counts as 1.
 */
export const countValues = (value: string) => value.split(',').length

export const checkTotalUserAttributeItems = ({ userAttributes }: CreateGroupInput) =>
  sumBy(userAttributes ?? [], ({ value }) => countValues(value))
