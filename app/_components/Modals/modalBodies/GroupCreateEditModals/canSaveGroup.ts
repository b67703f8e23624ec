import { UserAttributeSource } from '~/types/typesIndex'
import type { GroupModalState } from './types'

/** Whether nothing is missing. Of a stored group only the name and the rules can be changed. */
export function canSaveGroup(group: GroupModalState, isNew: boolean) {
  const { name, type, userAttributes: rules } = group
  if (!name.trim()) return false
  if (type === UserAttributeSource.userAttributes)
    return rules.every(({ name, value }) => name && value.trim()) && (!isNew || rules.length > 0)
  return type !== UserAttributeSource.sync || !isNew || (!!group.syncSettingId && !!group.externalIdentifier.trim())
}
